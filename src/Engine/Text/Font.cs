using System.Buffers.Binary;
using System.Numerics;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>
/// A font whose letters are stored as distances to their outline: sharp at every size, and an outline of any thickness is only
/// another limit. They lie in one picture with the icons.
/// </summary>
public sealed class Font
{
    /// <summary>The letters of most languages written in Latin, and their punctuation.</summary>
    private static readonly (char From, char To)[] usual = [(' ', '\u017F'), ('\u2010', '\u2044'), ('\u20AC', '\u20AC'), ('\u2122', '\u2122')];

    /// <summary>Outlines take room from the spaces: narrower ones would join words.</summary>
    private const float LeastSpace = 0.25f;

    private readonly Dictionary<char, Glyph> glyphs = [];
    private readonly Dictionary<(int Left, int Right), float> kerning = [];
    private readonly DistanceField field = new();
    private readonly AssetStore store;
    private readonly stbtt_fontinfo? file;
    private readonly float unit;
    private readonly float digitAdvance;

    static Font() => AssetStore.Register("fonts", ".ttf", source => source.Store.Fonts.Find(source.Name));

    /// <param name="file">Without one each letter is a blank, half as wide as high: texts can still be laid out.</param>
    internal Font(AssetStore store, string name, byte[]? file)
    {
        (this.store, Name) = (store, name);
        if (file != null)
        {
            this.file = IsWhole(file) && CreateFont(file, 0) is { } read ? read : throw new InvalidDataException("it is damaged, or no font");
            unit = stbtt_ScaleForMappingEmToPixels(this.file, DistanceField.StoredSize);
        }

        // Each new letter makes the device copy the picture again: so the usual ones come at once.
        foreach (var (from, to) in usual)
        {
            for (char letter = from; letter <= to; letter++)
            {
                FindOwn(letter, out _);
            }
        }

        digitAdvance = ChooseDigitAdvance();
        CapitalHeight = FindOwn('H', out var capital) && capital.IsVisible ? capital.Box.Top - Room : 0.7f;
    }

    /// <summary>The font that is used where none is named.</summary>
    public static Font Standard => Host.Current.Assets.Fonts.Standard;

    public string Name { get; }

    /// <summary>The picture with the letters, for <see cref="DrawCommand.Picture"/>.</summary>
    public Picture Picture => store.Atlas.Picture;

    /// <summary>The height of an H at size 1.</summary>
    internal float CapitalHeight { get; }

    /// <summary>What letters have around them for outlines, at size 1.</summary>
    private static float Room => (float)DistanceField.Reach / DistanceField.StoredSize;

    /// <summary>The rectangles that <see cref="Write"/> needs at most.</summary>
    public static int RectanglesFor(int letters, TextLook look) => letters * look.Layers;

    /// <summary>Whether this font or one of its fallbacks can write the letter.</summary>
    public bool Has(char letter) => FindOwn(letter, out _) || store.Fonts.Lend(letter, this, out _);

    /// <summary>How wide a line is at size 1.</summary>
    /// <param name="evenDigits">All digits equally wide, so that running numbers don't tremble.</param>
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

    /// <summary>Write one line without a <see cref="Label"/>, on the screen or in the world, without garbage.</summary>
    /// <param name="at">The line's middle.</param>
    /// <param name="right">The direction of writing, as long as the text's size.</param>
    /// <param name="up">Upwards, as long as the text's size.</param>
    /// <param name="corners">Four for each of <see cref="RectanglesFor"/>.</param>
    /// <returns>How many corners were written.</returns>
    public int Write(ReadOnlySpan<char> text, Vector3 at, Vector3 right, Vector3 up, Color color, TextLook look, Span<Corner> corners)
    {
        int written = 0;
        var start = at - right * (Measure(text) / 2) - up * (CapitalHeight / 2);
        for (int layer = 0; layer < look.Layers; layer++)
        {
            var ink = look.Ink(layer, color, 1 / right.Length());
            var pen = start - up * ink.Drop;
            Glyph previous = default;
            foreach (char letter in text)
            {
                var glyph = Find(letter);
                pen += right * Kerning(previous, glyph);
                if (glyph.IsVisible)
                {
                    var four = corners.Slice(written, 4);
                    Vector3 bottomLeft = pen + right * glyph.Box.X + up * glyph.Box.Y;
                    Vector3 wide = right * glyph.Box.Width, high = up * glyph.Box.Height;
                    four[0].Position = bottomLeft;
                    four[1].Position = bottomLeft + high;
                    four[2].Position = bottomLeft + high + wide;
                    four[3].Position = bottomLeft + wide;
                    ink.Fill(four, glyph.Place);
                    written += 4;
                }

                pen += right * glyph.Advance;
                previous = glyph;
            }
        }

        return written;
    }

    /// <summary>A letter, from a fallback if it must be.</summary>
    internal Glyph Find(char letter, bool evenDigits = false)
    {
        if (!FindOwn(letter, out var glyph) && !store.Fonts.Lend(letter, this, out glyph))
        {
            FindOwn('?', out glyph);
        }

        if (evenDigits && char.IsAsciiDigit(letter))
        {
            float aside = (digitAdvance - glyph.Advance) / 2;
            glyph = glyph with { Index = 0, Advance = digitAdvance, Box = glyph.Box with { X = glyph.Box.X + aside } };
        }

        return glyph;
    }

    /// <summary>How much closer or farther than usual two neighbours stand, at size 1.</summary>
    internal float Kerning(in Glyph left, in Glyph right)
    {
        if (left.Font != this || right.Font != this || left.Index == 0 || right.Index == 0)
        {
            return left.Font != null && left.Font != this && left.Font == right.Font ? left.Font.Kerning(left, right) : 0;
        }

        if (!kerning.TryGetValue((left.Index, right.Index), out float distance))
        {
            distance = file == null ? 0 : stbtt_GetGlyphKernAdvance(file, left.Index, right.Index) * unit / DistanceField.StoredSize;
            kerning[(left.Index, right.Index)] = distance;
        }

        return distance;
    }

    internal bool FindOwn(char letter, out Glyph glyph)
    {
        if (!glyphs.TryGetValue(letter, out glyph))
        {
            int index = file == null ? letter : stbtt_FindGlyphIndex(file, letter);
            glyph = index == 0 ? default : Make(index);
            glyph = letter == ' ' ? glyph with { Advance = MathF.Max(glyph.Advance, LeastSpace) } : glyph;
            glyphs[letter] = glyph;
        }

        return glyph.Font != null;
    }

    /// <summary>The sum that all font files have. Their reader trusts them: a damaged one would end the game.</summary>
    private static bool IsWhole(ReadOnlySpan<byte> file)
    {
        uint sum = 0;
        for (int i = 0; i + 4 <= file.Length; i += 4)
        {
            sum += BinaryPrimitives.ReadUInt32BigEndian(file[i..]);
        }

        return sum == 0xB1B0AFBA;
    }

    /// <summary>Between the widest digit and the usual one: cells as wide as the widest would tear numbers apart.</summary>
    private float ChooseDigitAdvance()
    {
        float widest = 0, all = 0;
        for (char digit = '0'; digit <= '9'; digit++)
        {
            FindOwn(digit, out var glyph);
            (widest, all) = (MathF.Max(widest, glyph.Advance), all + glyph.Advance);
        }

        return (widest + all / 10) / 2;
    }

    private unsafe Glyph Make(int index)
    {
        if (file == null)
        {
            return new Glyph(this, index, default, default, 0.5f);
        }

        int advance, bearing, left, bottom, right, top;
        stbtt_GetGlyphHMetrics(file, index, &advance, &bearing);
        float way = advance * unit / DistanceField.StoredSize;
        if (stbtt_GetGlyphBox(file, index, &left, &bottom, &right, &top) == 0 || right <= left)
        {
            return new Glyph(this, index, default, default, way);
        }

        // Whole pixels, and as many around as the outlines may reach.
        var low = new Vector2(MathF.Floor(left * unit), MathF.Floor(bottom * unit)) - new Vector2(DistanceField.Reach);
        var high = new Vector2(MathF.Ceiling(right * unit), MathF.Ceiling(top * unit)) + new Vector2(DistanceField.Reach);
        var box = Area.Between(low, high);
        var place = store.Atlas.IsDrawn ? store.Atlas.Add(field.Draw(file, index, box, unit), (int)box.Width, (int)box.Height) : default;
        const float size = DistanceField.StoredSize;
        return new Glyph(this, index, place, new Area(box.X / size, box.Y / size, box.Width / size, box.Height / size), way);
    }
}
