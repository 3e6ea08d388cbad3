using Engine;

namespace Game;

/// <summary>A range of whole numbers in a level file, both ends included.</summary>
public struct IntRange
{
    public int x;
    public int y;

    public readonly int Draw() => x + Dice.Shared.Below(Math.Max(1, y - x + 1));
}
