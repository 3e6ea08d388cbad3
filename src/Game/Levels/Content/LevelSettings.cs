using Engine;

namespace Game.Levels;

/// <summary>The level files that an era uses.</summary>
public sealed class LevelSettings
{
    /// <summary>Played in this order.</summary>
    public List<int> sortedLevels = [];

    /// <summary>One of these is drawn for each further level.</summary>
    public List<int> randomLevels = [];

    public int LevelCount => sortedLevels.Count;

    public bool IsLastLevel(int levelIndex) => levelIndex + 1 >= LevelCount;

    public int GetLevelIndex(int levelIndex) => levelIndex < sortedLevels.Count ? sortedLevels[levelIndex] : GetRandomLevel();

    public int GetRandomLevel() => randomLevels.Count == 0 ? sortedLevels[^1] : randomLevels[Rng.Shared.NextInt(randomLevels.Count)];
}
