namespace Engine;

/// <summary>
/// An RGBA8 image with premultiplied alpha, top row first. The device caches its upload until
/// <see cref="Version"/> changes. A render target has a size but no pixels on the CPU.
/// </summary>
public sealed class Texture
{
    private readonly Task? _decoding;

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

    /// <summary>Incremented whenever the pixels change.</summary>
    public int Version { get; private set; } = 1;

    public bool HasMipmaps { get; init; }

    public void MarkChanged() => Version++;
}
