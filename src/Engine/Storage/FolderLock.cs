namespace Engine;

/// <summary>
/// Reserves a data folder for one process. The lock is the open file handle, not the file,
/// so the operating system releases it however the process ends.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private const int WindowsSharingViolation = unchecked((int)0x80070020);
    private const int LinuxWouldBlock = 11;
    private const int MacWouldBlock = 35;

    private readonly FileStream? _file;

    /// <exception cref="UserFacingException">Another process holds the lock.</exception>
    public FolderLock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            _file = FileRetry.Run(() => new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None), IsHeld);
        }
        catch (Exception exception) when (IsHeld(exception))
        {
            throw new UserFacingException($"The game is already running with the saved game in {folder}: switch to its window, or close it first.", exception);
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            Log.Write($"Failed to lock {folder}: {exception.Message}"); // a read-only folder can still be played from
        }
    }

    public void Dispose() => _file?.Dispose();

    private static bool IsHeld(Exception exception) => exception is IOException &&
        exception.HResult == (OperatingSystem.IsWindows() ? WindowsSharingViolation : OperatingSystem.IsLinux() ? LinuxWouldBlock : MacWouldBlock);
}
