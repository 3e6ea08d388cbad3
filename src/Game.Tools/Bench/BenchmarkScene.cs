using System.Numerics;
using Engine;
using Game.App;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Tools;

/// <summary>The worst-case fight for benchmarks: 45 warriors keep 600 bullets in flight against 25 enemies in a real level.</summary>
public static class BenchmarkScene
{
    private const int Warriors = 45, Enemies = 25, ShotsAtOnce = 3, EnemiesPerRow = 5;
    private const float Distance = 22;

    /// <summary>Boots the game and starts the fight, which never ends because no unit can die.</summary>
    public static IEnumerator<Wait> Start(Host host)
    {
        GameProgram.Start(host);
        yield return Wait.Until(static () => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == State.Menu);

        var level = LevelManager.Instance.CurrentLevel!;
        var player = level.Player;
        foreach (var child in level.Children.ToList())
        {
            if (child is Spawnable)
            {
                child.DestroyNow();
            }
        }

        for (int i = 0; i < Enemies; i++)
        {
            PlaceEnemy(level, new Vector3((i % EnemiesPerRow - EnemiesPerRow / 2) * 1.8f, 0, Distance + i / EnemiesPerRow * 1.5f));
        }

        GameManager.Instance.StartGame();
        player.GetPlayerRunnerController().PlayerVerticalSpeed = 0;
        var crowd = player.GetCrowdController();
        crowd.IncreaseWarriorCount(Warriors - crowd.GetAliveWarriorCount());
        crowd.SetShotCount(ShotsAtOnce);
        foreach (var warrior in crowd.Warriors)
        {
            warrior.ToggleInvincibility(true);
        }

        var limits = PlayerShootingSettings.Instance;
        player.Upgrade(limits.MaxFireRate, UpgradeType.FireRate);
        player.Upgrade(limits.MaxRange, UpgradeType.Range);
    }

    private static void PlaceEnemy(Level level, Vector3 position)
    {
        var enemy = level.Add(new Enemy());
        enemy.Setup(new EnemySpawnData
        {
            position = position, scale = Vector3.One, EnemyLevel = 1, EnemyHealth = int.MaxValue, FireRate = 0.5f, Range = 1.5f,
        });
        enemy.Init();
    }
}
