using System.Numerics;
using Engine;
using Game.App;
using Game.Levels;
using Game.Player;

namespace Game.Tests;

// Helpers for tests of the run itself.
internal sealed partial class TestGame
{
    public Level Level => LevelManager.Instance.CurrentLevel!;

    public PlayerManager Player => Level.Player;

    public CrowdController Crowd => Player.GetCrowdController();

    public PlayerRunnerController Runner => Player.GetPlayerRunnerController();

    /// <summary>The wall at the end of a standard level.</summary>
    public HexagonLevelEndController Wall => HexagonLevelEndController.Current!;

    /// <summary>Like <see cref="Start"/>, with all road objects removed. Add the ones a test needs with <see cref="Spawn"/>.</summary>
    /// <param name="isHard">Gives the era the rules of a hard era, keeping its wall at the level end.</param>
    public static TestGame OnEmptyRoad(int level = 2, int era = 1, bool isHard = false, Action<VaskDB>? save = null, string? content = null) =>
        Start(level, era, save: save, content: content).Prepare(game =>
        {
            if (isHard)
            {
                var standard = EraDifficultyConfig.Standard;
                GameplayRuntimeConfig.CurrentEra.EraDifficulty = EraDifficultyConfig.Hard with { CreateLevelEndController = standard.CreateLevelEndController };
                game.GoTo(level, era);
            }

            game.ClearRoad();
            Rng.Shared.State = 0; // which doesn't depend on what stood there
        });

    public void ClearRoad()
    {
        foreach (var spawnable in Level.Children.OfType<Spawnable>().ToList())
        {
            spawnable.DestroyNow();
        }
    }

    public T Spawn<T>(SpawnData data, float x = 0, float z = 20)
        where T : Spawnable, new()
    {
        data.position = new Vector3(x, 0, z);
        data.scale = Vector3.One;
        var spawnable = Level.Add(new T());
        spawnable.Setup(data);
        spawnable.Init();
        spawnable.Movement.Init();
        return spawnable;
    }

    /// <summary>Starts the run without a tap and without running a frame.</summary>
    public void StartRun() => GameManager.Instance.StartGame();

    /// <summary>Stops the crowd's forward movement. The crowd keeps shooting.</summary>
    public void StopMoving() => StopMoving(Runner);

    public static void StopMoving(PlayerRunnerController runner) => runner.PlayerVerticalSpeed = 0;
}
