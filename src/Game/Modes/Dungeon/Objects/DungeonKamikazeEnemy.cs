using Game.Levels;

namespace Game.Modes;

public sealed class DungeonKamikazeEnemy : KamikazeEnemy
{
    public override Era GetEraData() => DungeonLevelManager.Instance.Dungeon.Era;
}
