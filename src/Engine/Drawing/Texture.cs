namespace Engine;

/// <summary>
/// An RGBA8 image with premultiplied alpha, top row first. The device uploads it once, and after that
/// only the rows marked as changed. A render target has a size but no pixels on the CPU.
/// </summary>
public sealed class Texture
{
    private readonly Task? _decoding;
    private readonly Lock _changeLock = new();
    private (int Top, int Bottom) _changedRows;

    public Texture(int width, int height, bool hasPixels = true)
        : this(width, height, hasPixels ? new uint[width * height] : [], null)
    {
    }

    /// <param name="decoding">Fills the pixels in the background; <see cref="Pixels"/> blocks until it has finished.</param>
    internal Texture(int width, int height, uint[] pixels, Task? decoding) =>
        (Width, Height, Pixels, _decoding) = (width, height, pixels, decoding);

    public int Width { get; }

    public int Height { get; }

    public uint[] Pixels
    {
        get
        {
            _decoding?.GetAwaiter().GetResult();
            return field;
        }
    }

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
