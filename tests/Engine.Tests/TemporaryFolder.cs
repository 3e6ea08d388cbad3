/*
 * Gives a test its own directory on disk and removes it with all its contents on dispose.
 */
using System.Text;

namespace Engine.Tests;

/// <summary>A temporary directory that is deleted on dispose.</summary>
internal sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("vask-test-").FullName;

    /// <summary>
    /// System.IO.Path is spelled out because the Path property hides the class name here.
    /// </summary>
    public string PathOf(string file) => System.IO.Path.Combine(Path, file);

    public void Write(string file, string text) => Write(file, Encoding.UTF8.GetBytes(text));

    public void Write(string file, byte[] bytes)
    {
        // Creates parent folders first, so names such as "tables/one.json" work.
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(PathOf(file))!);
        File.WriteAllBytes(PathOf(file), bytes);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
