using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>A shooting enemy.</summary>
public sealed class DungeonEnemy : Enemy
{
    public override Era GetEraData() => DungeonContainer.Current.GetDungeonEraByOffset(Data.EraOffset);

    public override GameMode GetGameMode() => GameMode.Dungeon;
}
