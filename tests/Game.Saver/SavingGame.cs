using System.Diagnostics;
using Engine;
using Game.App;
using Game.Data;

namespace Game.Saver;

/// <summary>Saves in a loop. The step number is written to several sections so that a partial write can be detected.</summary>
public static class SavingGame
{
    private const int MaxLifetimeSeconds = 60;

    public static void Run(string folder, string document)
    {
        var store = new FileStore(folder);
        using var host = new Host(new HostOptions { Store = store });
        Log.Sink = static _ => { };
        Scenes.Add(new SceneObject { Components = [new DataManager(static () => new VaskDB())] });
        DataManager.Instance.Init();
        var game = DataManager.Instance.VaskDB;
        if (StepOf(game) == 1)
        {
            SavedGameJson.Populate(game, File.ReadAllText(document)); // a large save makes each write slow enough to interrupt
        }

        // The time limit stops this process if its parent has died.
        var life = Stopwatch.StartNew();
        for (int step = StepOf(game) + 1; life.Elapsed.TotalSeconds < MaxLifetimeSeconds; step++)
        {
            SetStep(game, step);
            DataManager.Instance.Save();
            if (store.Flush())
            {
                Console.WriteLine(step);
            }
        }
    }

    public static int StepOf(VaskDB game) => game.LevelData.globalLevelIndex;

    /// <summary>True if all sections hold the same step number.</summary>
    public static bool IsConsistent(VaskDB game) =>
        game.PlayerData.highScore == StepOf(game) &&
        game.MineSystemPersistentData.TopRowIndex == StepOf(game) &&
        game.PlayerProfilePersistentData.NewUnlockedPlayerAvatars is [.., var last] && last.id == $"{StepOf(game)}";

    private static void SetStep(VaskDB game, int step)
    {
        game.LevelData.globalLevelIndex = game.PlayerData.highScore = game.MineSystemPersistentData.TopRowIndex = step;
        game.PlayerProfilePersistentData.NewUnlockedPlayerAvatars = [new() { id = $"{step}" }];
    }
}
