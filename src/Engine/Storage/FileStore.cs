using System.Text;

namespace Engine;

/// <summary>
/// Keeps files in a folder. Whatever ends the program, whenever: a reader finds the old text or the new one.
/// </summary>
public sealed class FileStore : IStore
{
    private static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);
    private readonly string folder;

    public FileStore(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    public string? Read(string name) => ReadFile(PathOf(name)) ?? ReadPrevious(name);

    public string? ReadPrevious(string name) => ReadFile(PathOf(name) + ".last");

    public void Write(string name, string text)
    {
        string path = PathOf(name);
        string fresh = path + ".new";
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(encoding.GetBytes(text));
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            File.Move(path, path + ".last", overwrite: true);
        }

        File.Move(fresh, path, overwrite: true);
        FolderFlush.Flush(folder);
    }

    public void Delete(string name)
    {
        File.Delete(PathOf(name));
        File.Delete(PathOf(name) + ".last");
    }

    private static string? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? encoding.GetString(File.ReadAllBytes(path)) : null;
        }
        catch (Exception problem) when (problem is IOException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Write($"{Path.GetFileName(path)} can't be read: {problem.Message}");
            return null;
        }
    }

    private string PathOf(string name) => name.AsSpan().ContainsAny('/', '\\') || name is "" or "." or ".."
        ? throw new ArgumentException($"'{name}' is no file name.")
        : Path.Combine(folder, name);
}
