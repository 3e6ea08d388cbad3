namespace Game.Offers;

/// <summary>Every n-th level, counted from a start level.</summary>
public sealed class LevelInterval
{
    public int startLevel;

    /// <summary>The distance between two levels; 0 leaves only the start level.</summary>
    public int increaseValue;

    public bool Contains(int level) => level == startLevel || (level > startLevel && increaseValue != 0 && ((long)level - startLevel) % increaseValue == 0);
}
