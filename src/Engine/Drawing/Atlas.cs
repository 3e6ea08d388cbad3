/*
 * Combines a prepared image of sprites with free rows below it, which fill up with glyphs at run
 * time. The constructor reads only the image's size, leaves the decoding to the background, packs
 * a white patch as the first bitmap and then reads the sprites' rectangles. Lookups by name go to
 * the dictionary, whereas Add places bitmaps from left to right in rows and never frees their
 * space. When headless, the same rectangles are handed out, but no pixels are written.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>One texture for icons, panels and glyphs, so that a whole menu is one draw call.</summary>
internal sealed class Atlas : IDisposable
{
    private const int GlyphPixels = 2_400_000; // room for about 400 glyphs
    private const int Padding = 4; // prevents neighbouring sprites from bleeding

    private readonly Lock _writeLock = new();
    private readonly Dictionary<string, Sprite> _sprites = [];
    private readonly HashSet<string> _loggedMissing = [];
    /// <summary>
    /// The next free place and the tallest bitmap of the current row, in pixels of the whole
    /// texture. Add changes them under the lock.
    /// </summary>
    private int _left, _top, _rowHeight;

    /// <param name="folder">Holds <c>ui.png</c> and <c>ui.json</c>.</param>
    /// <param name="hasPixels">False when headless: only sizes are needed, so no pixels are decoded or allocated.</param>
    public Atlas(string folder, bool hasPixels)
    {
        string file = Path.Combine(folder, "ui.png");
        var (width, height) = File.Exists(file) ? PngFile.ReadSize(file) : (2048, 0);
        // Rounded down to a multiple of 4: a width of 2048 gives 1171 rows, and so 1168.
        int glyphRows = GlyphPixels / width / 4 * 4;
        _top = height + Padding;
        Texture = new Texture(width, height + glyphRows, hasPixels: false)
        {
            HasMipmaps = true,
            GlyphRows = hasPixels ? new byte[width * glyphRows] : [],
            FixedRows = hasPixels && height > 0 ? new DecodedImage(file, width, height) : null,
        };
        // Needs the texture, because it goes through Add.
        White = MakeWhite();
        if (height > 0)
        {
            ReadSpriteRects(Path.Combine(folder, "ui.json"));
        }
    }

    public Texture Texture { get; }

    /// <summary>False when headless.</summary>
    public bool HasPixels => Texture.GlyphRows.Length > 0;

    /// <summary>For solid fills.</summary>
    public Sprite White { get; }

    public IEnumerable<string> Names => _sprites.Keys;

    /// <summary>
    /// The alternate lookup searches by span, so that no string is allocated.
    /// </summary>
    public Sprite? Find(ReadOnlySpan<char> name) =>
        _sprites.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var sprite) ? sprite : null;

    /// <summary>Like <see cref="Find"/>, but logs each missing name once.</summary>
    public Sprite? FindOrLog(ReadOnlySpan<char> name)
    {
        var sprite = Find(name);
        if (sprite == null && !_loggedMissing.GetAlternateLookup<ReadOnlySpan<char>>().Contains(name))
        {
            _loggedMissing.Add(name.ToString());
            Log.Write($"Icon '{name}' was not found.");
        }

        return sprite;
    }

    /// <summary>Packs a single-channel glyph bitmap.</summary>
    /// <returns>The glyph's rectangle in the atlas; empty if the atlas is full.</returns>
    public Rect Add(ReadOnlySpan<byte> values, int width, int height)
    {
        lock (_writeLock)
        {
            // With a width of 2048, a bitmap 20 wide at 2040 would end at 2060, so it starts a new
            // row, below the tallest bitmap of the current one plus the padding.
            if (_left + width > Texture.Width)
            {
                _left = 0;
                _top += _rowHeight + Padding;
                _rowHeight = 0;
            }

            // The position stays as it is, so a lower bitmap may still fit later.
            if (_top + height > Texture.Height)
            {
                return default;
            }

            var rect = new Rect(_left, _top, width, height);
            for (int y = 0; y < height && HasPixels; y++)
            {
                // GlyphRows holds only the rows below the image, so the texture's row is reduced
                // by the first glyph row.
                values.Slice(y * width, width).CopyTo(Texture.GlyphRows.AsSpan((_top - Texture.FirstGlyphRow + y) * Texture.Width + _left));
            }

            _left += width + Padding;
            _rowHeight = Math.Max(_rowHeight, height);
            Texture.MarkChanged(_top, height);
            return rect;
        }
    }

    /// <summary>
    /// Waits for a decoding that is still under way, because it writes to the memory that is freed
    /// here.
    /// </summary>
    public void Dispose() => Texture.FixedRows?.Dispose();

    private Sprite MakeWhite()
    {
        Span<byte> white = stackalloc byte[64];
        white.Fill(255);
        var rect = Add(white, 8, 8);
        // Only the middle 2 by 2 of the 8 by 8 pixels are used, so filtering at the edge blends
        // white with white.
        return new Sprite("white", Texture, new Rect(rect.X + 3, rect.Y + 3, 2, 2));
    }

    private void ReadSpriteRects(string file)
    {
        using var rects = JsonDocument.Parse(File.ReadAllBytes(file));
        Span<float> numbers = stackalloc float[12];
        foreach (var entry in rects.RootElement.EnumerateObject())
        {
            // The buffer is shared by all entries, and those with fewer than 12 numbers rely on
            // zeros: after only four, for the rectangle, both vectors are zero.
            numbers.Clear();
            int count = 0;
            foreach (var number in entry.Value.EnumerateArray())
            {
                numbers[count++] = number.GetSingle();
            }

            var rect = new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
            var sprite = new Sprite(entry.Name, Texture, rect, new Vector4(numbers[4..]), new Vector4(numbers[8..]));
            // The JSON reader passes on repeated names, so they are caught here.
            if (!_sprites.TryAdd(entry.Name, sprite))
            {
                throw new InvalidDataException($"icons/ui.json: duplicate sprite '{entry.Name}'.");
            }
        }
    }
}
