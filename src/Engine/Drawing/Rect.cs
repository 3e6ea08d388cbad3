using System.Numerics;

namespace Engine;

/// <summary>A rectangle. In screen space Y points up from the bottom left; in texture space it points down from the top left.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    /// <summary>Used as the clip rectangle when nothing is clipped.</summary>
    public static readonly Rect Infinite = new(-1e9f, -1e9f, 2e9f, 2e9f);

    public static readonly Rect Unit = new(0, 0, 1, 1);

    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public Vector2 Size => new(Width, Height);

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    /// <param name="fractions">Relative to this rectangle's origin and size.</param>
    public Rect Part(Rect fractions) => new(X + Width * fractions.X, Y + Height * fractions.Y, Width * fractions.Width, Height * fractions.Height);

    /// <summary>Returns an empty rectangle if the two don't overlap.</summary>
    public Rect Intersect(Rect other)
    {
        float left = MathF.Max(X, other.X);
        float bottom = MathF.Max(Y, other.Y);
        return new(left, bottom, MathF.Max(0, MathF.Min(Right, other.Right) - left), MathF.Max(0, MathF.Min(Top, other.Top) - bottom));
    }
}
