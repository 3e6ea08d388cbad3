using System.Text;
using Engine;

namespace Game;

/// <summary>What the level tools do with files.</summary>
public static class FileUtils
{
    /// <summary>Write a text; a new file gets a line end after it. Problems are logged.</summary>
    public static void WriteToFile(string path, string data)
    {
        Log.Write("path:" + path);
        try
        {
            File.WriteAllText(path, File.Exists(path) ? data : data + Environment.NewLine, new UTF8Encoding(false));
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Log.Write($"{path} could not be written: {problem.Message}");
        }
    }

    public static List<string> Separate(string source, string slider) => [.. source.Split(slider)];
}
