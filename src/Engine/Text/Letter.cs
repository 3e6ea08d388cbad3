using System.Numerics;

namespace Engine;

/// <summary>One laid-out letter or icon, in the label's local space.</summary>
public struct Letter
{
    /// <summary>'\0' for icons.</summary>
    public char Character;

    /// <summary>False for whitespace, which has a position but isn't drawn.</summary>
    public bool IsVisible;

    /// <summary>The zero-based line index, from the top.</summary>
    public int Line;

    /// <summary>The y coordinate of the baseline.</summary>
    public float Baseline;

    /// <summary>The pen position and the advance.</summary>
    public float Left, Width;

    /// <summary>The corners of the quad, padded for an outline.</summary>
    public Vector2 BottomLeft, TopLeft, TopRight, BottomRight;

    public readonly Vector2 Center => (BottomLeft + TopRight) / 2;

    /// <summary>A point of the quad, as fractions from its bottom left.</summary>
    public readonly Vector2 At(float x, float y) => Vector2.Lerp(Vector2.Lerp(BottomLeft, BottomRight, x), Vector2.Lerp(TopLeft, TopRight, x), y);
}
