using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Smaller copies of a texture's rows, made here because new glyphs arrive while the game runs: a driver would shrink the whole texture for each.</summary>
internal static class Mipmaps
{
    /// <summary>Higher levels would blend neighbouring sprites of an atlas.</summary>
    private const int MaxLevel = 2;

    /// <summary>Rows to shrink at once; a multiple of the rows that one texel of the smallest level covers.</summary>
    public const int BandRows = 16;

    public static int LastLevel(Texture texture) =>
        texture.HasMipmaps ? Math.Min(MaxLevel, int.Log2(Math.Min(texture.Width, texture.Height))) : 0;

    /// <summary>Averages blocks of 2 x 2 pixels. The target may be the source itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Shrink(ReadOnlySpan<uint> source, int width, int rows, Span<uint> target)
    {
        const uint Mask = 0x00FF00FF, Rounding = 0x00020002;
        for (int y = 0, next = 0; y + 1 < rows; y += 2)
        {
            for (int i = y * width, end = i + width - 1; i < end; i += 2)
            {
                uint a = source[i];
                uint b = source[i + 1];
                uint c = source[i + width];
                uint d = source[i + width + 1];
                uint redBlue = (a & Mask) + (b & Mask) + (c & Mask) + (d & Mask) + Rounding;
                uint greenAlpha = (a >> 8 & Mask) + (b >> 8 & Mask) + (c >> 8 & Mask) + (d >> 8 & Mask) + Rounding;
                target[next++] = (redBlue >> 2 & Mask) | (greenAlpha >> 2 & Mask) << 8;
            }
        }
    }
}
