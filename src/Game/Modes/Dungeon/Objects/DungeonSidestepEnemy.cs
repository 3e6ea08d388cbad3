using Game.Levels;

namespace Game.Modes;

public sealed class DungeonSidestepEnemy : SidestepEnemy
{
    public override Era GetEraData() => DungeonLevelManager.Instance.Dungeon.Era;
}
