using Engine;

namespace Game.Saver;

/// <summary>A game that does nothing but save. Every saved step is written in several sections, so that a torn document shows.</summary>
public static class SavingGame
{
    private const int LongestLife = 60;

    public static void Run(string folder, string document)
    {
        var store = new FileStore(folder);
        using var host = new Host(new HostOptions { Store = store });
        Log.Written = static _ => { };
        DataManager.Instance.Init();
        var game = DataManager.Instance.VaskDB;
        if (StepOf(game) == 1)
        {
            SavedGameJson.Fill(game, File.ReadAllText(document)); // a rich game, so that writing takes its time
        }

        // Nobody may be left to end it.
        var life = System.Diagnostics.Stopwatch.StartNew();
        for (int step = StepOf(game) + 1; life.Elapsed.TotalSeconds < LongestLife; step++)
        {
            SetStep(game, step);
            DataManager.Instance.Save();
            if (store.Finish())
            {
                Console.WriteLine(step);
            }
        }
    }

    public static int StepOf(VaskDB game) => game.LevelData.globalLevelIndex;

    /// <summary>All sections tell the same step.</summary>
    public static bool IsWhole(VaskDB game) =>
        game.PlayerData.highScore == StepOf(game) &&
        game.MineSystemPersistentData.TopRowIndex == StepOf(game) &&
        game.PlayerProfilePersistentData.NewUnlockedPlayerAvatars is [.., var last] && last.id == $"{StepOf(game)}";

    private static void SetStep(VaskDB game, int step)
    {
        game.LevelData.globalLevelIndex = game.PlayerData.highScore = game.MineSystemPersistentData.TopRowIndex = step;
        game.PlayerProfilePersistentData.NewUnlockedPlayerAvatars = [new() { id = $"{step}" }];
    }
}
