/*
 * Boots the game, clears the spawned objects off the current level, lines up its own block of
 * enemies and starts the run with a crowd of fixed size. Start is a coroutine that the host has to
 * step: all after its one yield waits until the game manager exists and the menu is up. The
 * enemies are placed before StartGame, while the crowd and the shooting upgrades are set after it.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>The heaviest moment of a run, to be measured: in a real level 45 warriors hold 600 bullets in the air against 25 enemies.</summary>
public static class FullFight
{
    private const int Warriors = 45, Enemies = 25, ShotsAtOnce = 3, EnemiesInRow = 5;
    private const float Distance = 22;

    /// <summary>Start the game and its heaviest fight. It goes on for ever, and nobody dies.</summary>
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
            // Both divisions are of integers, so x runs from -3.6 to 3.6 and z from 22 to 28.
            // Enemy 7 is in column 2 of row 1 and stands at x 0, z 23.5.
            PlaceEnemy(level, new Vector3((i % EnemiesInRow - EnemiesInRow / 2) * 1.8f, 0, Distance + i / EnemiesInRow * 1.5f));
        }

        GameManager.Instance.StartGame();
        player.GetPlayerRunnerController().PlayerVerticalSpeed = 0;
        var crowd = player.GetCrowdController();
        // Only the difference is added: with 1 warrior alive, 44 join. The loop below has to
        // follow this, or the newcomers would miss their invincibility.
        crowd.IncreaseWarriorCount(Warriors - crowd.GetAliveWarriorCount());
        crowd.SetShotCount(ShotsAtOnce);
        foreach (var warrior in crowd.Warriors)
        {
            warrior.ToggleInvincibility(true);
        }

        var most = PlayerShootingSettings.Instance;
        player.Upgrade(most.MaxFireRate, UpgradeType.FireRate);
        player.Upgrade(most.MaxRange, UpgradeType.Range);
    }

    private static void PlaceEnemy(Level level, Vector3 place)
    {
        var enemy = level.Add(new Enemy());
        enemy.Setup(new EnemySpawnData
        {
            position = place, scale = Vector3.One, EnemyLevel = 1, EnemyHealth = int.MaxValue, FireRate = 0.5f, Range = 1.5f,
        });
        enemy.Init();
    }
}
