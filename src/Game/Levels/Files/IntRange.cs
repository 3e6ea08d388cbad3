using Engine;

namespace Game.Levels;

/// <summary>An inclusive integer range in a level file.</summary>
public struct IntRange
{
    public int x;
    public int y;

    public readonly int GetRandom() => x + Rng.Shared.NextInt(Math.Max(1, y - x + 1));
}
