using System.Numerics;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>Spawns a <see cref="BattleEnemyWarrior"/>.</summary>
public sealed class BattleEnemy : Spawnable<BattleEnemySpawnData>
{
    /// <summary>Null until the level is built.</summary>
    public BattleEnemyWarrior? Warrior { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        LocalAngles = Vector3.Zero;
        LocalScale = Vector3.One; // the warrior alone is scaled, not the distance at which it notices the crowd
    }

    public override void Init()
    {
        Warrior = Add(new BattleEnemyWarrior());
        Warrior.LocalScale *= Data.scale;
        Warrior.Setup(Data.Level, BattleLevelManager.Instance.Battle.Era, GameMode.Battle);
        Warrior.Init(Warrior.GetWarriorType().Health * Data.HealthMultiplier);
    }

    public override void OnLevelStarted() => Warrior?.StartRunning();

    public override void OnLevelCompleted(bool status) => Warrior?.LevelCompleted(status);
}
