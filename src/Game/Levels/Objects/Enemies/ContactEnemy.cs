using Game.Core;

namespace Game.Levels;

/// <summary>Places an enemy that attacks on contact.</summary>
public abstract class ContactEnemy<TData> : Spawnable<TData>
    where TData : ContactEnemySpawnData
{
    private EnemyWarriorBase? _warrior;

    public override void Init()
    {
        _warrior = Add(CreateWarrior());
        _warrior.Setup(Data.Level, GetEraData(), GameMode.Dungeon); // on the main road too, for the kill event
        _warrior.Init(Data.Health);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.CurrentEra;

    public override void OnLevelCompleted(bool status) => _warrior?.LevelCompleted(status);

    protected abstract EnemyWarriorBase CreateWarrior();
}

public class StandingEnemy : ContactEnemy<DungeonStandingEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new StandingWarrior();
}

public class SidestepEnemy : ContactEnemy<DungeonSidestepEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new SidestepWarrior();
}

public class KamikazeEnemy : ContactEnemy<DungeonKamikazeEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new KamikazeWarrior(Data.KamikazeType);
}
