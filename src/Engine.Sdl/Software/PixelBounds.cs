using System.Numerics;

namespace Engine;

/// <summary>A rectangle of whole pixels, first and last included. Empty if the last is before the first.</summary>
internal readonly record struct PixelBounds(short Left, short Bottom, short Right, short Top)
{
    public bool IsEmpty => Right < Left || Top < Bottom;

    public TileRange Tiles => IsEmpty ? TileRange.None : TileRange.Covering(Left, Bottom, Right, Top);

    /// <summary>All pixels of a rectangle with whole edges.</summary>
    public static PixelBounds Covering(Rect rect) => new((short)rect.X, (short)rect.Y, (short)(rect.Right - 1), (short)(rect.Top - 1));

    /// <summary>The pixels whose centres, at whole numbers, are inside. One exactly on an edge belongs to the rectangle on its right or above.</summary>
    public static PixelBounds Inside(Vector2 min, Vector2 max, PixelBounds clip)
    {
        min = Vector2.Clamp(min, new(-1), new(short.MaxValue - 1));
        max = Vector2.Clamp(max, new(-1), new(short.MaxValue - 1));
        return new(
            (short)Math.Max(clip.Left, (int)MathF.Ceiling(min.X)), (short)Math.Max(clip.Bottom, (int)MathF.Ceiling(min.Y)),
            (short)Math.Min(clip.Right, (int)MathF.Ceiling(max.X) - 1), (short)Math.Min(clip.Top, (int)MathF.Ceiling(max.Y) - 1));
    }
}
