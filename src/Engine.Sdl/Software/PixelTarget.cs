using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A picture in memory, top row first.</summary>
/// <param name="stride">Pixels from one row to the next.</param>
/// <param name="hasBlueFirst">True for windows; false for <see cref="Color.Packed"/>.</param>
internal readonly unsafe struct PixelTarget(uint* pixels, int width, int height, int stride, bool hasBlueFirst)
{
    public int Width => width;

    public int Height => height;

    public uint* RowAt(int fromTop) => pixels + (nint)fromTop * stride;

    public uint Convert(uint color) => hasBlueFirst ? (color & 0xFF00FF00) | (color >> 16 & 0xFF) | (color & 0xFF) << 16 : color;

    /// <summary>Copies a tile of an area of this picture.</summary>
    public void Write(Tile tile, in TilePass pass)
    {
        int left = (int)pass.Area.X + tile.X, bottom = (int)pass.Area.Y + tile.Y;
        int columns = Math.Min(Tile.Size, Math.Min(pass.Width - tile.X, width - left)), rows = Math.Min(Tile.Size, Math.Min(pass.Height - tile.Y, height - bottom));
        for (int row = 0; row < rows; row++)
        {
            uint* source = tile.Colors + row * Tile.Size;
            uint* target = RowAt(height - 1 - bottom - row) + left;
            if (hasBlueFirst)
            {
                SwapRedAndBlue(source);
            }

            new ReadOnlySpan<uint>(source, columns).CopyTo(new(target, columns));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // the first frames would otherwise run it unoptimised
    private static void SwapRedAndBlue(uint* row)
    {
        for (int i = 0; i < Tile.Size; i += Vector256<uint>.Count)
        {
            var colors = Vector256.Load(row + i);
            var (green, redBlue) = (colors & Vector256.Create(0xFF00FF00), colors & Vector256.Create(0x00FF00FFu));
            (green | redBlue << 16 | redBlue >> 16).Store(row + i);
        }
    }
}
