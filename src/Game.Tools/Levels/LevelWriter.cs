using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Writes the level files.</summary>
public static class LevelWriter
{
    private const int Playthroughs = 2, RecordedRuns = 200; // into the fifth timeline, so that eras come again

    /// <summary>Generates the files of every <see cref="ILevelSet"/>.</summary>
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

    /// <summary>Makes the roads of each standard era equally strong. Those of the first era stay as they are, because they teach new players.</summary>
    /// <param name="only">The name of the one era to change; null for all.</param>
    /// <param name="report">Receives how strong each road is found to be.</param>
    /// <returns>The number of files written.</returns>
    public static int BalanceRoads(string contentFolder, string? only, Action<string> report)
    {
        var eras = GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(static timeline => timeline.Eras)
            .Where(era => era.Number > 1 && era.EraDifficulty.DifficultyType != EraDifficultyType.Hard && (only == null || era.EraType.ToString() == only))
            .ToList();
        var games = Enumerable.Range(1, eras.Count == 0 ? 0 : Playthroughs).Select(static seed => SavedRun.Record(RecordedRuns, seed)).ToList();
        var runs = games.SelectMany(static game => game.Result).ToLookup(static run => run.Era);
        int written = 0;
        foreach (var era in eras)
        {
            report($"{era.EraType}");
            string[] files = [.. GetRoads(contentFolder, era).Select(static road => road.File)];
            var roads = new RoadBalance([.. files.Select(File.ReadAllText)], [.. runs[era.EraType]]).Find(report);
            foreach (var (file, road) in files.Zip(roads))
            {
                File.WriteAllText(file, LevelFiles.Write(road) + "\n");
                written++;
            }
        }

        return written;
    }

    /// <summary>Sets the health of the enemies on the roads by the damage that the automatic player's crowds dealt there.</summary>
    /// <param name="outputs">Files with what the automatic player printed.</param>
    /// <param name="report">Receives how strong the crowds of each era were.</param>
    /// <returns>The number of files written.</returns>
    public static int FitEnemies(string contentFolder, IEnumerable<string> outputs, Action<string> report)
    {
        var runs = outputs.SelectMany(static file => MeasuredRun.ReadFinishedEras(File.ReadLines(file))).ToLookup(static run => run.Place);
        var eras = GameContent.Current.Timelines.GetActiveTimelineList()
            .SelectMany(static (timeline, index) => timeline.Eras.Select((era, slot) => (Place: (index + 1, slot + 1), Era: era)));
        int written = 0;
        foreach (var (place, era) in eras.Where(entry => runs.Contains(entry.Place) && EnemyFit.Shares.ContainsKey(entry.Era.EraType)))
        {
            var fit = new EnemyFit(EnemyFit.Shares[era.EraType], [.. runs[place]]);
            report($"{era.EraType}: {fit}");
            foreach (var (number, file) in GetRoads(contentFolder, era))
            {
                File.WriteAllText(file, fit.Apply(File.ReadAllText(file), number) + "\n");
                written++;
            }
        }

        return written;
    }

    private static IEnumerable<(int Number, string File)> GetRoads(string contentFolder, Era era) =>
        era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels)
            .Select(number => (number, Path.Combine(contentFolder, LevelFiles.GetFullLevelPath(era.GetEraFolderName(), number) + ".json")));
}
