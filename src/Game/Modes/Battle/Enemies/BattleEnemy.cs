using System.Numerics;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>Spawns a <see cref="BattleEnemyWarrior"/>.</summary>
public sealed class BattleEnemy : Spawnable
{
    private BattleEnemySpawnData _data = new();
    private BattleEnemyWarrior? _warrior;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (BattleEnemySpawnData)spawnData;
        LocalAngles = Vector3.Zero;
    }

    public override void Init()
    {
        _warrior = Add(new BattleEnemyWarrior { LocalAngles = new Vector3(0, 180, 0) });
        _warrior.Setup(_data.Level, BattleLevelManager.Instance.Battle.Era, GameMode.Battle);
        _warrior.Init(_warrior.GetWarriorType().BattleHealth * _data.HealthMultiplier);
    }

    public override void OnLevelStarted() => _warrior?.StartRunning();

    public override void OnLevelCompleted(bool status) => _warrior?.LevelCompleted(status);
}
