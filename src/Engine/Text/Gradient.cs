namespace Engine;

/// <summary>A bilinear gradient between four corner colours.</summary>
public sealed record Gradient(Color BottomLeft, Color TopLeft, Color TopRight, Color BottomRight)
{
    public Gradient(Color top, Color bottom)
        : this(bottom, top, top, bottom)
    {
    }

    /// <summary>The colour at a point, which may lie outside the unit square.</summary>
    /// <param name="x">0 at the left, 1 at the right.</param>
    /// <param name="y">0 at the bottom, 1 at the top.</param>
    public Color At(float x, float y) => Color.Lerp(Color.Lerp(BottomLeft, BottomRight, x), Color.Lerp(TopLeft, TopRight, x), y);
}
