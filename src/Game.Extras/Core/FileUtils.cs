using System.Text;
using Engine;

namespace Game.Extras;

/// <summary>File helpers for the level tools.</summary>
public static class FileUtils
{
    /// <summary>Writes text, with a trailing newline if the file is new. Errors are logged, not thrown.</summary>
    public static void WriteToFile(string path, string data)
    {
        Log.Trace("path:" + path);
        try
        {
            File.WriteAllText(path, File.Exists(path) ? data : data + Environment.NewLine, new UTF8Encoding(false));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Log.Write($"{path} could not be written: {exception.Message}");
        }
    }

    public static List<string> Separate(string source, string slider) => [.. source.Split(slider)];
}
