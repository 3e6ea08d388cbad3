using Engine;
using Game.Data;
using Game.Modes;
using Game.Player;

namespace Game.Levels;

public sealed class StandardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    public override void Init()
    {
        base.Init();
        MultiplyHealths(FindEnemies());
    }
}
