using Game.Core;

namespace Game.Levels;

/// <summary>Spawns a shooting enemy.</summary>
public class Enemy : Spawnable<EnemySpawnData>
{
    private EnemyWarrior? _enemyWarrior;

    public override void Init()
    {
        int level = Data.IsRandomEnemyLevel ? Data.RandomEnemyLevelRange.GetRandom() : Data.EnemyLevel;
        _enemyWarrior = Add(new EnemyWarrior());
        _enemyWarrior.Setup(level, GetEraData(), GetGameMode());
        _enemyWarrior.Init(Data);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.GetEraByOffset(
        Data.IsRandomEraOffset ? Data.RandomEraOffsetRange.GetRandom() : Data.EraOffset);

    public virtual GameMode GetGameMode() => GameMode.MainGame;

    public override void OnLevelStarted() => _enemyWarrior?.StartShooting();

    public override void OnLevelCompleted(bool status) => _enemyWarrior?.LevelCompleted(status);
}
