using System.Buffers.Binary;
using System.Numerics;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>
/// A font rendered from signed distance fields: sharp at any size, and an outline is just a different distance threshold.
/// Glyphs share the atlas texture with the icons.
/// </summary>
public sealed class Font
{
    /// <summary>Covers most Latin-script languages and their punctuation.</summary>
    private static readonly (char From, char To)[] _preloadedRanges =
        [(' ', '\u017F'), ('\u2010', '\u2044'), ('\u20AC', '\u20AC'), ('\u2122', '\u2122')];

    /// <summary>In ems. Outlines eat into spaces, so narrower ones would make words run together.</summary>
    private const float MinSpaceAdvance = 0.25f;

    private readonly Dictionary<char, Glyph> _glyphs = [];
    private readonly Dictionary<(int Left, int Right), float> _kerning = new(2048); // sized so that a new pair of digits in a fight never grows it
    private readonly DistanceField _field = new();
    private readonly FontLibrary _library;
    private readonly stbtt_fontinfo? _file;
    private readonly float _pixelsPerFontUnit;
    private readonly float _digitAdvance;

    static Font() => AssetStore.Register("fonts", ".ttf", source => source.Store.Fonts.Find(source.Name));

    /// <param name="file">The font file. If null, every glyph is an invisible half-em placeholder, so that text can still be laid out.</param>
    internal Font(FontLibrary library, string name, byte[]? file)
    {
        (_library, Name) = (library, name);
        if (file != null)
        {
            _file = HasValidChecksum(file) && CreateFont(file, 0) is { } read
                ? read
                : throw new InvalidDataException("The file is damaged or is not a font.");
            _pixelsPerFontUnit = stbtt_ScaleForMappingEmToPixels(_file, DistanceField.PixelsPerEm);
        }

        // Every new glyph causes an atlas upload, so rasterise the common ones up front.
        foreach (var (from, to) in _preloadedRanges)
        {
            for (char letter = from; letter <= to; letter++)
            {
                TryGetOwnGlyph(letter, out _);
            }
        }

        _digitAdvance = ChooseDigitAdvance();
        CapHeight = TryGetOwnGlyph('H', out var capital) && capital.IsVisible ? capital.Bounds.Top - GlyphPadding : 0.7f;
    }

    /// <summary>The font used by labels that don't specify one.</summary>
    public static Font Default => Host.Current.Assets.Fonts.Default;

    public string Name { get; }

    /// <summary>The atlas texture that holds the glyphs, for <see cref="DrawCommand.Texture"/>.</summary>
    public Texture Texture => _library.Atlas.Texture;

    /// <summary>The height of an H, in ems.</summary>
    internal float CapHeight { get; }

    /// <summary>The margin around each glyph that leaves space for outlines, in ems.</summary>
    private static float GlyphPadding => (float)DistanceField.Spread / DistanceField.PixelsPerEm;

    /// <summary>The maximum number of quads that <see cref="Write"/> produces.</summary>
    public static int MaxQuadCount(int letters, TextStyle style) => letters * style.PassCount;

    /// <summary>True if this font or a fallback font has a glyph for the character.</summary>
    public bool HasGlyph(char letter) => TryGetOwnGlyph(letter, out _) || _library.TryGetFallbackGlyph(letter, this, out _);

    /// <summary>The width of a single line, in ems.</summary>
    /// <param name="tabularDigits">Gives all digits the same width, so that changing numbers don't jitter.</param>
    public float Measure(ReadOnlySpan<char> text, bool tabularDigits = false)
    {
        float width = 0;
        Glyph previous = default;
        foreach (char letter in text)
        {
            var glyph = GetGlyph(letter, tabularDigits);
            width += Kerning(previous, glyph) + glyph.Advance;
            previous = glyph;
        }

        return width;
    }

    /// <summary>
    /// Writes the quads for one line of text, in screen or world space, without a <see cref="Label"/> and without allocating.
    /// </summary>
    /// <param name="at">The centre of the line.</param>
    /// <param name="right">The writing direction, scaled by the font size.</param>
    /// <param name="up">The up direction, scaled by the font size.</param>
    /// <param name="vertices">Needs four vertices for each quad of <see cref="MaxQuadCount"/>.</param>
    /// <returns>The number of vertices written.</returns>
    public int Write(ReadOnlySpan<char> text, Vector3 at, Vector3 right, Vector3 up, Color color, TextStyle style, Span<Vertex> vertices)
    {
        int written = 0;
        var start = at - right * (Measure(text) / 2) - up * (CapHeight / 2);
        for (int layer = 0; layer < style.PassCount; layer++)
        {
            var pass = style.GetPass(layer, color, 1 / right.Length());
            var pen = start - up * pass.ShadowOffset;
            Glyph previous = default;
            foreach (char letter in text)
            {
                var glyph = GetGlyph(letter);
                pen += right * Kerning(previous, glyph);
                if (glyph.IsVisible)
                {
                    var quad = vertices.Slice(written, 4);
                    Vector3 bottomLeft = pen + right * glyph.Bounds.X + up * glyph.Bounds.Y;
                    Vector3 wide = right * glyph.Bounds.Width;
                    Vector3 high = up * glyph.Bounds.Height;
                    quad[0].Position = bottomLeft;
                    quad[1].Position = bottomLeft + high;
                    quad[2].Position = bottomLeft + high + wide;
                    quad[3].Position = bottomLeft + wide;
                    pass.Fill(quad, glyph.AtlasRect);
                    written += 4;
                }

                pen += right * glyph.Advance;
                previous = glyph;
            }
        }

        return written;
    }

    /// <summary>The glyph from this font or a fallback font; a question mark if none has it.</summary>
    internal Glyph GetGlyph(char letter, bool tabularDigits = false)
    {
        if (!TryGetOwnGlyph(letter, out var glyph) && !_library.TryGetFallbackGlyph(letter, this, out glyph))
        {
            TryGetOwnGlyph('?', out glyph);
        }

        if (tabularDigits && char.IsAsciiDigit(letter))
        {
            float padding = (_digitAdvance - glyph.Advance) / 2;
            glyph = glyph with { Index = 0, Advance = _digitAdvance, Bounds = glyph.Bounds with { X = glyph.Bounds.X + padding } };
        }

        return glyph;
    }

    /// <summary>The spacing adjustment between two adjacent glyphs, in ems.</summary>
    internal float Kerning(in Glyph left, in Glyph right)
    {
        if (left.Font != this || right.Font != this || left.Index == 0 || right.Index == 0)
        {
            return left.Font != null && left.Font != this && left.Font == right.Font ? left.Font.Kerning(left, right) : 0;
        }

        if (!_kerning.TryGetValue((left.Index, right.Index), out float distance))
        {
            distance = _file == null ? 0 : stbtt_GetGlyphKernAdvance(_file, left.Index, right.Index) * _pixelsPerFontUnit / DistanceField.PixelsPerEm;
            _kerning[(left.Index, right.Index)] = distance;
        }

        return distance;
    }

    internal bool TryGetOwnGlyph(char letter, out Glyph glyph)
    {
        if (!_glyphs.TryGetValue(letter, out glyph))
        {
            int index = _file == null ? letter : stbtt_FindGlyphIndex(_file, letter);
            glyph = index == 0 ? default : CreateGlyph(index);
            glyph = letter == ' ' ? glyph with { Advance = MathF.Max(glyph.Advance, MinSpaceAdvance) } : glyph;
            _glyphs[letter] = glyph;
        }

        return glyph.Font != null;
    }

    /// <summary>The font parser doesn't validate its input, so a corrupt file would crash the process.</summary>
    private static bool HasValidChecksum(ReadOnlySpan<byte> file)
    {
        uint sum = 0;
        for (int i = 0; i + 4 <= file.Length; i += 4)
        {
            sum += BinaryPrimitives.ReadUInt32BigEndian(file[i..]);
        }

        return sum == 0xB1B0AFBA;
    }

    /// <summary>Halfway between the widest and the average digit: the widest advance alone leaves visible gaps.</summary>
    private float ChooseDigitAdvance()
    {
        float widest = 0, total = 0;
        for (char digit = '0'; digit <= '9'; digit++)
        {
            TryGetOwnGlyph(digit, out var glyph);
            widest = MathF.Max(widest, glyph.Advance);
            total += glyph.Advance;
        }

        return (widest + total / 10) / 2;
    }

    private unsafe Glyph CreateGlyph(int index)
    {
        if (_file == null)
        {
            return new Glyph(this, index, default, default, 0.5f);
        }

        int advance, bearing, left, bottom, right, top;
        stbtt_GetGlyphHMetrics(_file, index, &advance, &bearing);
        float emAdvance = advance * _pixelsPerFontUnit / DistanceField.PixelsPerEm;
        if (stbtt_GetGlyphBox(_file, index, &left, &bottom, &right, &top) == 0 || right <= left)
        {
            return new Glyph(this, index, default, default, emAdvance);
        }

        // Round out to whole pixels and pad by the spread.
        var low = new Vector2(MathF.Floor(left * _pixelsPerFontUnit), MathF.Floor(bottom * _pixelsPerFontUnit)) - new Vector2(DistanceField.Spread);
        var high = new Vector2(MathF.Ceiling(right * _pixelsPerFontUnit), MathF.Ceiling(top * _pixelsPerFontUnit)) + new Vector2(DistanceField.Spread);
        var box = Rect.FromMinMax(low, high);
        var atlasRect = _library.Atlas.HasPixels
            ? _library.Atlas.Add(_field.Rasterize(_file, index, box, _pixelsPerFontUnit), (int)box.Width, (int)box.Height)
            : default;
        const float size = DistanceField.PixelsPerEm;
        return new Glyph(this, index, atlasRect, new Rect(box.X / size, box.Y / size, box.Width / size, box.Height / size), emAdvance);
    }
}
