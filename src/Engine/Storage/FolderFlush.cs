using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Has a folder's entries written to disk, so that a renamed file keeps its new name through a power cut.</summary>
internal static partial class FolderFlush
{
    public static void Flush(string folder)
    {
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsMacOS())
        {
            return; // Windows writes them with the file
        }

        int handle = Open(folder, 0);
        if (handle >= 0)
        {
            Sync(handle);
            Close(handle);
        }
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
