using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Lets the roads of each standard era give equally strong crowds and as many coins.</summary>
public static class RoadLeveller
{
    private const int Playthroughs = 2, RecordedRuns = 200; // through the fifth timeline, so that eras come again
    private const float LeastCoins = 0.6f, MostCoins = 1.7f; // as a share of what a stack held before

    /// <summary>Changes the level files. Those of the first era stay as they are, because they teach new players.</summary>
    /// <param name="only">The name of the one era to change; null for all.</param>
    /// <param name="report">Receives how strong each road is found to be.</param>
    /// <returns>The number of files written.</returns>
    public static int Level(string contentFolder, string? only, Action<string> report)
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
            string[] files = [.. era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels)
                .Select(number => Path.Combine(contentFolder, LevelFiles.GetFullLevelPath(era.GetEraFolderName(), number) + ".json"))];
            var roads = new RoadBalance([.. files.Select(File.ReadAllText)], [.. runs[era.EraType]]).Find(report);
            EvenCoins(roads);
            foreach (var (file, road) in files.Zip(roads))
            {
                File.WriteAllText(file, LevelFiles.Write(road) + "\n");
                written++;
            }
        }

        return written;
    }

    /// <summary>Where enemies carry many coins, fewer lie on the road.</summary>
    internal static void EvenCoins(List<LevelSpawnData> roads)
    {
        float average = roads.Average(static road => GetLyingCoins(road) + GetCarriedCoins(road));
        foreach (var road in roads)
        {
            float factor = Math.Clamp((average - GetCarriedCoins(road)) / GetLyingCoins(road), LeastCoins, MostCoins);
            foreach (var stack in road.SpawnDatas.OfType<CoinStackSpawnData>())
            {
                stack.Amount = (int)MathF.Round(factor * stack.Amount);
            }
        }
    }

    private static float GetLyingCoins(LevelSpawnData road) => road.SpawnDatas.OfType<CoinStackSpawnData>().Sum(static stack => (float)stack.Amount);

    private static float GetCarriedCoins(LevelSpawnData road) =>
        GameContent.Current.Balance.EnemyCoinShare * road.SpawnDatas.OfType<EnemySpawnData>().Sum(static enemy => (float)enemy.CashValue);
}
