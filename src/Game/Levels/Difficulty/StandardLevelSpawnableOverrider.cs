namespace Game.Levels;

public sealed class StandardLevelSpawnableOverrider : LevelSpawnableOverrider;
