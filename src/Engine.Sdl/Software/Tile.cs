using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A square part of a picture, small enough for the cache of the processor that draws it. The bottom row is first.</summary>
/// <param name="x">The left edge in pixels.</param>
/// <param name="y">The bottom edge in pixels.</param>
/// <param name="colors">See <see cref="Color.Packed"/>.</param>
internal readonly unsafe struct Tile(int x, int y, uint* colors, float* depths)
{
    /// <summary>The width and height in pixels.</summary>
    public const int Size = 64;

    public const int Pixels = Size * Size;

    /// <summary>The pixels that are drawn at once.</summary>
    public const int Lanes = 8;

    /// <summary>Counts the pixels drawn at once.</summary>
    public static Vector256<float> Ramp => Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    public int X => x;

    public int Y => y;

    public uint* Colors => colors;

    /// <summary>From 0 to 1.</summary>
    public float* Depths => depths;

    /// <summary>Fills the tile with the sky, which nothing hides.</summary>
    /// <param name="height">Of the whole picture in pixels.</param>
    public void Clear(in SkyGradient sky, int height)
    {
        new Span<float>(depths, Pixels).Fill(1);
        for (int row = 0; row < Size; row++)
        {
            var color = sky.ColorAt((y + row + 0.5f) / height * 2 - 1);
            new Span<uint>(colors + row * Size, Size).Fill(PackedColors.Pack(color * 255));
        }
    }
}
