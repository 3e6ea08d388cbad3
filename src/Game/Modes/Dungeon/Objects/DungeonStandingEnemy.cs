using Game.Levels;

namespace Game.Modes;

public sealed class DungeonStandingEnemy : StandingEnemy
{
    public override Era GetEraData() => DungeonLevelManager.Instance.Dungeon.Era;
}
