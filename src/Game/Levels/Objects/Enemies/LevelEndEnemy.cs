using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A trigger across the road that releases one enemy from the wave portal.</summary>
public sealed class LevelEndEnemy : Spawnable<LevelEndEnemySpawnData>, IInteractable
{
    private readonly BoxCollider _boxCollider = new() { Size = new(2 * Road.HalfWidth, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private LevelEndEnemyWarrior? _enemyWarrior;
    private EnemyWavePortal? _portal;

    public LevelEndEnemy()
    {
        Layer = Layers.Trigger;
        Components = [_boxCollider];
    }

    private static Vector2 Bounds => PlayerMovementSettings.Current.data.bounds;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        WorldPosition = WorldPosition with { X = 0 };
    }

    /// <summary>Nothing comes out on a road that ends in a wall.</summary>
    public override void Init()
    {
        if (LevelManager.Instance.CurrentLevel!.Road.LevelEndController is EnemyWaveLevelEndController wave)
        {
            wave.Warriors.Add(InitWarrior(wave.Portal));
        }
    }

    /// <summary>Creates the enemy inside the portal.</summary>
    public LevelEndEnemyWarrior InitWarrior(EnemyWavePortal portal)
    {
        _portal = portal;
        int level = Data.IsRandomEnemyLevel ? Data.RandomEnemyLevelRange.GetRandom() : Data.EnemyLevel;
        _enemyWarrior = Add(new LevelEndEnemyWarrior(Data.LevelEndEnemyType));
        _enemyWarrior.WorldPosition = portal.WorldPosition with { X = Rng.Shared.Range(Bounds.X + 1, Bounds.Y - 1) };
        _enemyWarrior.Setup(level, GameplayRuntimeConfig.CurrentEra, GameMode.MainGame);
        _enemyWarrior.Init(Data.EnemyHealth);
        return _enemyWarrior;
    }

    public void Interact(IPlayer player)
    {
        _boxCollider.Active = false;
        _enemyWarrior?.EnableWarrior();
        _portal?.SpawnedWarrior();
    }

    public override void OnLevelCompleted(bool status) => _enemyWarrior?.LevelCompleted(status);
}
