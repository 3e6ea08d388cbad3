using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The tiles that something may cover, first and last included. Empty if the last is before the first.</summary>
internal record struct TileRange(byte Left, byte Bottom, byte Right, byte Top)
{
    public static readonly TileRange None = new(byte.MaxValue, byte.MaxValue, 0, 0);

    public static readonly TileRange All = new(0, 0, byte.MaxValue, byte.MaxValue);

    /// <summary>The tiles of a rectangle of pixels, first and last included.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static TileRange Covering(int left, int bottom, int right, int top) =>
        new((byte)(left / Tile.Size), (byte)(bottom / Tile.Size), (byte)(right / Tile.Size), (byte)(top / Tile.Size));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool Contains(int column, int row) => column >= Left && column <= Right && row >= Bottom && row <= Top;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Include(TileRange other)
    {
        (Left, Bottom) = (Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom));
        (Right, Top) = (Math.Max(Right, other.Right), Math.Max(Top, other.Top));
    }
}
