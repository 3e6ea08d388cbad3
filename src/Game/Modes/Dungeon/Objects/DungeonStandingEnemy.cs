using Game.Levels;

namespace Game.Modes;

public sealed class DungeonStandingEnemy : StandingEnemy
{
    public override Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentDungeon.Era;
}
