using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>Spawns a shooting enemy.</summary>
public class Enemy : Spawnable
{
    private const float SideStepSensitivity = 0.25f;

    private EnemySpawnData _data = new();
    private EnemyWarrior? _enemyWarrior;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (EnemySpawnData)spawnData;
    }

    public override void Init()
    {
        var era = GetEraData();
        int level = _data.IsRandomEnemyLevel ? _data.RandomEnemyLevelRange.GetRandom() : _data.EnemyLevel;
        _enemyWarrior = Add(new EnemyWarrior { LocalAngles = new Vector3(0, 180, 0) });
        _enemyWarrior.Setup(level, era, GetGameMode());
        GetOrAdd<SpawnableMovementController>().Init(_data.spawnableMovementData); // hides the warrior by his height
        _enemyWarrior.Init(_data, era.WarriorTypeData.GetWarriorType(level - 1).Damage, -SideStepSensitivity);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.Instance.GetEraByOffset(
        _data.IsRandomEraOffset ? _data.RandomEraOffsetRange.GetRandom() : _data.EraOffset);

    public virtual GameMode GetGameMode() => GameMode.MainGame;

    public override void OnLevelStarted() => _enemyWarrior?.StartShooting();

    public override void OnLevelCompleted(bool status) => _enemyWarrior?.LevelCompleted(status);
}
