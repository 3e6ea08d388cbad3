namespace Game.Levels;

/// <summary>The level files that an era uses.</summary>
public sealed class LevelSettings
{
    /// <summary>Played in this order.</summary>
    public List<int> sortedLevels = [];

    /// <summary>
    /// Repeated in this order after all sorted levels have been played, so that the next one is always the one played longest ago.
    /// </summary>
    public List<int> randomLevels = [];

    public int LevelCount => sortedLevels.Count;

    public int GetLevelIndex(int levelIndex) => levelIndex < sortedLevels.Count ? sortedLevels[levelIndex]
        : randomLevels.Count == 0 ? sortedLevels[^1]
        : randomLevels[(levelIndex - sortedLevels.Count) % randomLevels.Count];
}
