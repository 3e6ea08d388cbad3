using Engine;

namespace Game;

/// <summary>Which level files an era plays.</summary>
public sealed class LevelSettings
{
    /// <summary>Played in this order.</summary>
    public List<int> sortedLevels = [];

    /// <summary>Drawn from once the sorted ones are used up.</summary>
    public List<int> randomLevels = [];

    public int LevelCount => sortedLevels.Count;

    public int GetLevelIndex(int levelIndex) => levelIndex < sortedLevels.Count ? sortedLevels[levelIndex] : GetRandomLevel();

    public int GetRandomLevel() => randomLevels.Count == 0 ? sortedLevels[^1] : randomLevels[Dice.Shared.Below(randomLevels.Count)];
}
