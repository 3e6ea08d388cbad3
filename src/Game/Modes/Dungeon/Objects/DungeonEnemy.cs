using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>A shooting enemy.</summary>
public sealed class DungeonEnemy : Enemy
{
    private int _eraOffset;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _eraOffset = ((EnemySpawnData)spawnData).EraOffset;
    }

    public override Era GetEraData() => DungeonContainer.Current.GetDungeonEraByOffset(_eraOffset);

    public override GameMode GetGameMode() => GameMode.Dungeon;
}
