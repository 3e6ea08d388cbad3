namespace Engine;

/// <summary>Retries file access for a moment, because virus scanners and backup tools hold files briefly.</summary>
internal static class FileRetry
{
    private const int Attempts = 6, PauseMilliseconds = 100;

    public static bool IsFileError(Exception exception) => exception is IOException or UnauthorizedAccessException;

    public static T Run<T>(Func<T> access, Func<Exception, bool> isTemporary)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                return access();
            }
            catch (Exception exception) when (attempt < Attempts && isTemporary(exception))
            {
                Thread.Sleep(PauseMilliseconds);
            }
        }
    }
}
