using Engine.Tests;

namespace Game.Tests;

/// <summary>The game's content with one file added, replaced or removed. All others are symbolic links.</summary>
internal sealed class ChangedContent : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    /// <param name="text">Null to remove the file.</param>
    public ChangedContent(string file, string? text)
    {
        foreach (string original in Directory.EnumerateFiles(TestGame.ContentFolder, "*", SearchOption.AllDirectories))
        {
            string name = Path.GetRelativePath(TestGame.ContentFolder, original).Replace('\\', '/');
            if (name != file)
            {
                string link = _folder.PathOf(name);
                Directory.CreateDirectory(Path.GetDirectoryName(link)!);
                File.CreateSymbolicLink(link, original);
            }
        }

        if (text != null)
        {
            _folder.Write(file, text);
        }
    }

    public string Folder => _folder.Path;

    public void Dispose() => _folder.Dispose();
}
