namespace Engine;

/// <summary>
/// An RGBA8 image with premultiplied alpha, top row first. The device uploads it once, and after that
/// only the rows marked as changed. A render target has a size but no pixels on the CPU.
/// </summary>
public sealed class Texture
{
    private readonly Lock _changeLock = new();
    private (int Top, int Bottom) _changedRows;

    public Texture(int width, int height, bool hasPixels = true)
        : this(width, height, hasPixels ? new uint[width * height] : [])
    {
    }

    internal Texture(int width, int height, uint[] pixels) => (Width, Height, Pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    /// <summary>The rows that can change: all of them, or those below <see cref="FixedRows"/>.</summary>
    public uint[] Pixels { get; }

    /// <summary>The top rows, if they never change. The device disposes them after the upload, so only one device can draw this texture.</summary>
    public DecodedImage? FixedRows { get; internal init; }

    /// <summary>The row at which <see cref="Pixels"/> starts.</summary>
    public int FirstPixelRow => Height - Pixels.Length / Width;

    public bool HasMipmaps { get; init; }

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
