using System.Numerics;

namespace Engine;

/// <summary>One letter or icon of a laid out text, in the label's own space.</summary>
public struct Letter
{
    /// <summary>The character. Icons are '\0'.</summary>
    public char Character;

    /// <summary>False for spaces: they have a place, but are not drawn.</summary>
    public bool IsVisible;

    /// <summary>The line it stands in, from the top.</summary>
    public int Line;

    /// <summary>The height of the line on which it stands.</summary>
    public float Baseline;

    /// <summary>Where its pen stood, and how far that went on.</summary>
    public float Left, Width;

    /// <summary>The corners of its picture, with room for an outline.</summary>
    public Vector2 BottomLeft, TopLeft, TopRight, BottomRight;

    public readonly Vector2 Center => (BottomLeft + TopRight) / 2;

    public void Move(Vector2 by)
    {
        BottomLeft += by;
        TopLeft += by;
        TopRight += by;
        BottomRight += by;
    }
}
