using Game.Levels;

namespace Game.Tools;

/// <summary>Writes the files of every <see cref="ILevelSet"/>.</summary>
public static class LevelWriter
{
    /// <param name="only">The name of the one set to write; null for all.</param>
    /// <returns>The number of files written.</returns>
    public static int Write(string contentFolder, string? only)
    {
        var levels = Discovery.CreateAll<ILevelSet>().Where(set => only == null || set.Name == only).SelectMany(set => set.Build()).ToList();
        foreach (var (path, data) in levels)
        {
            string file = Path.Combine(contentFolder, path + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, LevelFiles.Write(data) + "\n");
        }
        return levels.Count;
    }
}
