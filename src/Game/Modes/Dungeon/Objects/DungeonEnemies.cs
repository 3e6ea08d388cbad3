using Game.Core;
using Game.Levels;

namespace Game.Modes;

public sealed class DungeonStandingEnemy : StandingEnemy
{
    public override Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentDungeon.Era;
}

public sealed class DungeonSidestepEnemy : SidestepEnemy
{
    public override Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentDungeon.Era;
}

public sealed class DungeonKamikazeEnemy : KamikazeEnemy
{
    public override Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentDungeon.Era;
}

/// <summary>A shooting enemy. Unlike on the main road, running it over costs a warrior.</summary>
public sealed class DungeonEnemy : Enemy
{
    private int _eraOffset;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _eraOffset = ((EnemySpawnData)spawnData).EraOffset;
    }

    public override Era GetEraData() => GameplayRuntimeConfig.Instance.GetDungeonEraByOffset(_eraOffset);

    public override GameMode GetGameMode() => GameMode.Dungeon;

    public override void Interact(IPlayer player)
    {
        base.Interact(player);
        Traps.KillClosestWarriors(player, WorldPosition, float.MaxValue, 1, this);
    }
}
