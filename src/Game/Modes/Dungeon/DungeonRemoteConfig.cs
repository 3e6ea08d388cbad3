namespace Game.Modes;

public sealed class DungeonRemoteConfig
{
    public DifficultyMultiplierRemoteConfig Difficulty = new() { key = "dungeon_difficulty_multiplier" };

    public void Init() => Difficulty.Init();
}
