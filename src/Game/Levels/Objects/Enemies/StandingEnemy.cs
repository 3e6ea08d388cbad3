using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>Spawns a <see cref="StandingWarrior"/>.</summary>
public class StandingEnemy : Spawnable
{
    private StandingWarrior? _warrior;

    protected ContactEnemySpawnData Data { get; private set; } = new DungeonStandingEnemySpawnData();

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (ContactEnemySpawnData)spawnData;
    }

    public override void Init()
    {
        _warrior = Add(CreateWarrior());
        _warrior.LocalAngles = new Vector3(0, 180, 0);
        _warrior.Setup(Data.Level, GetEraData(), GetGameMode());
        _warrior.Init(Data.Health);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentEra;

    public virtual GameMode GetGameMode() => GameMode.MainGame;

    public override void OnLevelCompleted(bool status) => _warrior?.LevelCompleted(status);

    protected virtual StandingWarrior CreateWarrior() => new();
}
