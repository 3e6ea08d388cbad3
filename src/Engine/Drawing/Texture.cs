using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// An RGBA8 image with premultiplied alpha, top row first, which the device uploads once. Its content is in <see cref="Pixels"/>,
/// or for the atlas in <see cref="FixedRows"/> and <see cref="GlyphRows"/>. A render target has a size but no content on the CPU.
/// </summary>
public sealed class Texture(int width, int height, bool hasPixels = true)
{
    private readonly Lock _changeLock = new();
    private (int Top, int Bottom) _changedRows;

    public int Width => width;

    public int Height => height;

    public uint[] Pixels { get; } = hasPixels ? new uint[width * height] : [];

    /// <summary>The top rows. The device may dispose them once it has a copy, so only one device can draw this texture.</summary>
    public DecodedImage? FixedRows { get; internal init; }

    /// <summary>The bottom rows, with one value for all four channels of a pixel. The device uploads those marked as changed.</summary>
    public byte[] GlyphRows { get; internal init; } = [];

    public int FirstGlyphRow => Height - GlyphRows.Length / Width;

    public bool IsRenderTarget => Pixels.Length == 0 && GlyphRows.Length == 0;

    public bool HasMipmaps { get; init; }

    /// <summary>Copies pixels of <see cref="GlyphRows"/>, from the start of a row, until the target is full.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void ReadGlyphs(int row, Span<uint> pixels)
    {
        var values = GlyphRows.AsSpan((row - FirstGlyphRow) * width, pixels.Length);
        for (int i = 0; i < values.Length; i++)
        {
            pixels[i] = values[i] * 0x01010101u;
        }
    }

    /// <summary>May be called from any thread.</summary>
    public void MarkChanged(int top, int rowCount)
    {
        lock (_changeLock)
        {
            _changedRows = _changedRows == default
                ? (top, top + rowCount)
                : (Math.Min(_changedRows.Top, top), Math.Max(_changedRows.Bottom, top + rowCount));
        }
    }

    /// <summary>Returns the rows changed since the last call. <c>Bottom</c> is exclusive.</summary>
    public (int Top, int Bottom) TakeChangedRows()
    {
        lock (_changeLock)
        {
            var rows = _changedRows;
            _changedRows = default;
            return rows;
        }
    }
}
