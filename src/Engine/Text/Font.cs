using System.Buffers.Binary;
using System.Numerics;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>
/// A font rendered from signed distance fields: sharp at any size, and an outline is just a different distance threshold.
/// Glyphs share the atlas texture with the icons.
/// </summary>
public sealed class Font
{
    /// <summary>Covers most Latin-script languages and their punctuation.</summary>
    private static readonly (char From, char To)[] preloadedRanges =
        [(' ', '\u017F'), ('\u2010', '\u2044'), ('\u20AC', '\u20AC'), ('\u2122', '\u2122')];

    /// <summary>In ems. Outlines eat into spaces, so narrower ones would make words run together.</summary>
    private const float MinSpaceAdvance = 0.25f;

    private readonly Dictionary<char, Glyph> glyphs = [];
    private readonly Dictionary<(int Left, int Right), float> kerning = [];
    private readonly DistanceField field = new();
    private readonly AssetStore store;
    private readonly stbtt_fontinfo? file;
    private readonly float pixelsPerFontUnit;
    private readonly float digitAdvance;

    static Font() => AssetStore.Register("fonts", ".ttf", source => source.Store.Fonts.Find(source.Name));

    /// <param name="file">The font file. If null, every glyph is an invisible half-em placeholder, so that text can still be laid out.</param>
    internal Font(AssetStore store, string name, byte[]? file)
    {
        (this.store, Name) = (store, name);
        if (file != null)
        {
            this.file = HasValidChecksum(file) && CreateFont(file, 0) is { } read
                ? read
                : throw new InvalidDataException("The file is damaged or is not a font.");
            pixelsPerFontUnit = stbtt_ScaleForMappingEmToPixels(this.file, DistanceField.StoredSize);
        }

        // Every new glyph causes an atlas upload, so rasterise the common ones up front.
        foreach (var (from, to) in preloadedRanges)
        {
            for (char letter = from; letter <= to; letter++)
            {
                FindOwn(letter, out _);
            }
        }

        digitAdvance = ChooseDigitAdvance();
        CapitalHeight = FindOwn('H', out var capital) && capital.IsVisible ? capital.Box.Top - GlyphPadding : 0.7f;
    }

    /// <summary>The font used by labels that don't specify one.</summary>
    public static Font Standard => Host.Current.Assets.Fonts.Standard;

    public string Name { get; }

    /// <summary>The atlas texture that holds the glyphs, for <see cref="DrawCommand.Picture"/>.</summary>
    public Picture Picture => store.Atlas.Picture;

    /// <summary>The height of an H, in ems.</summary>
    internal float CapitalHeight { get; }

    /// <summary>The margin around each glyph that leaves space for outlines, in ems.</summary>
    private static float GlyphPadding => (float)DistanceField.Reach / DistanceField.StoredSize;

    /// <summary>The maximum number of quads that <see cref="Write"/> produces.</summary>
    public static int RectanglesFor(int letters, TextLook style) => letters * style.Layers;

    /// <summary>True if this font or a fallback font has a glyph for the character.</summary>
    public bool Has(char letter) => FindOwn(letter, out _) || store.Fonts.Lend(letter, this, out _);

    /// <summary>The width of a single line, in ems.</summary>
    /// <param name="evenDigits">Gives all digits the same width, so that changing numbers don't jitter.</param>
    public float Measure(ReadOnlySpan<char> text, bool evenDigits = false)
    {
        float width = 0;
        Glyph previous = default;
        foreach (char letter in text)
        {
            var glyph = Find(letter, evenDigits);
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
    /// <param name="corners">Needs four vertices for each quad of <see cref="RectanglesFor"/>.</param>
    /// <returns>The number of vertices written.</returns>
    public int Write(ReadOnlySpan<char> text, Vector3 at, Vector3 right, Vector3 up, Color color, TextLook style, Span<Corner> corners)
    {
        int written = 0;
        var start = at - right * (Measure(text) / 2) - up * (CapitalHeight / 2);
        for (int layer = 0; layer < style.Layers; layer++)
        {
            var pass = style.Ink(layer, color, 1 / right.Length());
            var pen = start - up * pass.Drop;
            Glyph previous = default;
            foreach (char letter in text)
            {
                var glyph = Find(letter);
                pen += right * Kerning(previous, glyph);
                if (glyph.IsVisible)
                {
                    var quad = corners.Slice(written, 4);
                    Vector3 bottomLeft = pen + right * glyph.Box.X + up * glyph.Box.Y;
                    Vector3 wide = right * glyph.Box.Width, high = up * glyph.Box.Height;
                    quad[0].Position = bottomLeft;
                    quad[1].Position = bottomLeft + high;
                    quad[2].Position = bottomLeft + high + wide;
                    quad[3].Position = bottomLeft + wide;
                    pass.Fill(quad, glyph.Place);
                    written += 4;
                }

                pen += right * glyph.Advance;
                previous = glyph;
            }
        }

        return written;
    }

    /// <summary>The glyph from this font or a fallback font; a question mark if none has it.</summary>
    internal Glyph Find(char letter, bool evenDigits = false)
    {
        if (!FindOwn(letter, out var glyph) && !store.Fonts.Lend(letter, this, out glyph))
        {
            FindOwn('?', out glyph);
        }

        if (evenDigits && char.IsAsciiDigit(letter))
        {
            float padding = (digitAdvance - glyph.Advance) / 2;
            glyph = glyph with { Index = 0, Advance = digitAdvance, Box = glyph.Box with { X = glyph.Box.X + padding } };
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

        if (!kerning.TryGetValue((left.Index, right.Index), out float distance))
        {
            distance = file == null ? 0 : stbtt_GetGlyphKernAdvance(file, left.Index, right.Index) * pixelsPerFontUnit / DistanceField.StoredSize;
            kerning[(left.Index, right.Index)] = distance;
        }

        return distance;
    }

    internal bool FindOwn(char letter, out Glyph glyph)
    {
        if (!glyphs.TryGetValue(letter, out glyph))
        {
            int index = file == null ? letter : stbtt_FindGlyphIndex(file, letter);
            glyph = index == 0 ? default : CreateGlyph(index);
            glyph = letter == ' ' ? glyph with { Advance = MathF.Max(glyph.Advance, MinSpaceAdvance) } : glyph;
            glyphs[letter] = glyph;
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
            FindOwn(digit, out var glyph);
            (widest, total) = (MathF.Max(widest, glyph.Advance), total + glyph.Advance);
        }

        return (widest + total / 10) / 2;
    }

    private unsafe Glyph CreateGlyph(int index)
    {
        if (file == null)
        {
            return new Glyph(this, index, default, default, 0.5f);
        }

        int advance, bearing, left, bottom, right, top;
        stbtt_GetGlyphHMetrics(file, index, &advance, &bearing);
        float emAdvance = advance * pixelsPerFontUnit / DistanceField.StoredSize;
        if (stbtt_GetGlyphBox(file, index, &left, &bottom, &right, &top) == 0 || right <= left)
        {
            return new Glyph(this, index, default, default, emAdvance);
        }

        // Round out to whole pixels and pad by the spread.
        var low = new Vector2(MathF.Floor(left * pixelsPerFontUnit), MathF.Floor(bottom * pixelsPerFontUnit)) - new Vector2(DistanceField.Reach);
        var high = new Vector2(MathF.Ceiling(right * pixelsPerFontUnit), MathF.Ceiling(top * pixelsPerFontUnit)) + new Vector2(DistanceField.Reach);
        var box = Area.Between(low, high);
        var atlasRect = store.Atlas.IsDrawn
            ? store.Atlas.Add(field.Draw(file, index, box, pixelsPerFontUnit), (int)box.Width, (int)box.Height)
            : default;
        const float size = DistanceField.StoredSize;
        return new Glyph(this, index, atlasRect, new Area(box.X / size, box.Y / size, box.Width / size, box.Height / size), emAdvance);
    }
}
