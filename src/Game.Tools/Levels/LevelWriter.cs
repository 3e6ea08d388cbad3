using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Writes the files of every <see cref="ILevelSet"/>.</summary>
public static class LevelWriter
{
    /// <param name="only">The name of the one set, or of the one era of the main game, to write; null for all.</param>
    /// <returns>The number of files written.</returns>
    public static int Write(string contentFolder, string? only)
    {
        var sets = Enum.TryParse(only, ignoreCase: true, out EraType era)
            ? [new EraLevelSet { Only = era }]
            : Discovery.CreateAll<ILevelSet>().Where(set => only == null || set.Name == only);
        var levels = sets.SelectMany(static set => set.Build()).ToList();
        foreach (var (path, data) in levels)
        {
            string file = Path.Combine(contentFolder, path + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, LevelFiles.Write(data) + "\n");
        }
        return levels.Count;
    }
}
