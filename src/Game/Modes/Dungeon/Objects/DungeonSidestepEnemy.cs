using Game.Levels;

namespace Game.Modes;

public sealed class DungeonSidestepEnemy : SidestepEnemy
{
    public override Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentDungeon.Era;
}
