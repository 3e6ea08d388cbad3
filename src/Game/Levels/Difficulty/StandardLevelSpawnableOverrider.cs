namespace Game.Levels;

public sealed class StandardLevelSpawnableOverrider : LevelSpawnableOverrider
{
    public override void Init()
    {
        base.Init();
        MultiplyHealths(FindEnemies());
    }
}
