namespace Engine;

/// <summary>
/// Pixels that can be drawn: four bytes each, red first, multiplied by alpha, rows from the top. A device keeps its copy
/// until <see cref="Version"/> changes. A stage's picture has no pixels here, only a size.
/// </summary>
public sealed class Picture
{
    private readonly Task? reading;

    public Picture(int width, int height, bool hasPixels = true)
        : this(width, height, hasPixels ? new uint[width * height] : [], null)
    {
    }

    /// <param name="reading">Fills the pixels; who asks for them waits until it is done.</param>
    internal Picture(int width, int height, uint[] pixels, Task? reading) =>
        (Width, Height, Pixels, this.reading) = (width, height, pixels, reading);

    public int Width { get; }

    public int Height { get; }

    public uint[] Pixels
    {
        get
        {
            reading?.GetAwaiter().GetResult();
            return field;
        }
    }

    /// <summary>Grows with each change of pixels.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>Keep smaller copies of it, so that it stays smooth when drawn small.</summary>
    public bool HasSmallerCopies { get; init; }

    public void MarkChanged() => Version++;
}
