/*
 * Measures parsed tokens, breaks them into lines and computes the corners of each letter's quad.
 * The owner fills Tokens and calls Arrange, which adds one letter per token at the same index,
 * with positions counted from the start of its line. Balance may then narrow the lines, and Place
 * moves everything into the target rectangle. HideFrom comes after Place, because it needs the
 * baselines, and its changes last until the next Arrange. Font metrics are in ems and become
 * canvas units when multiplied by a token's size.
 */
using System.Numerics;

namespace Engine;

/// <summary>Breaks text into lines and aligns them in a rectangle.</summary>
internal sealed class TextLayout
{
    private const float LineHeight = 1.22f;
    private const float IconHeight = 1.25f;
    private const float IconPadding = 0.08f;
    private const float BoldExtraAdvance = 0.04f;
    private const float SuperscriptScale = 0.6f;
    private const float SuperscriptOffset = 0.35f;
    private const float Slant = 0.2f;
    private const int BalanceSteps = 4;

    private readonly StructList<Line> _lines = new(capacity: 2);
    private int _scrambleCount;
    /// <summary>
    /// Set by automatic breaks, not by line breaks in the text.
    /// </summary>
    private bool _wraps;

    public StructList<TextToken> Tokens { get; } = new(capacity: 0);

    public StructList<Letter> Letters { get; } = new(capacity: 0);

    /// <summary>The width of the longest line and the total height.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>True if a word was split because it is longer than a line.</summary>
    public bool BreaksWords { get; private set; }

    /// <summary>Measures the tokens and breaks them into lines.</summary>
    /// <param name="spacing">Extra space between letters, in ems.</param>
    /// <param name="width">The maximum line width.</param>
    public void Arrange(Font font, float size, float spacing, bool tabularDigits, float width)
    {
        BreaksWords = _wraps = false;
        Letters.Clear();
        _lines.Clear();
        _lines.Add();

        float pen = 0, previousSize = 0;
        int wordStart = 0;
        Glyph previous = default;
        for (int i = 0; i < Tokens.Count; i++)
        {
            ref var token = ref Tokens[i];
            bool endsLine = token.Character == '\n';
            float tokenSize = SizeOf(token, size);
            // Line breaks and icons have no glyph, but still get a letter below, so that tokens
            // and letters keep matching indices.
            token.Glyph = endsLine || token.Icon != null ? default : font.GetGlyph(token.Character, tabularDigits);
            // Kerning applies between letters of equal size, as it is scaled by a single size.
            // previousSize starts at 0, which leaves the first letter without any.
            pen += token.SpaceBefore.Resolve(tokenSize) + (tokenSize == previousSize ? font.Kerning(previous, token.Glyph) * tokenSize : 0);
            previous = token.Glyph;
            previousSize = tokenSize;

            ref var letter = ref Letters.Add();
            letter.Character = token.Character;
            letter.IsVisible = token.Icon != null || token.Glyph.IsVisible;
            letter.Left = pen;
            letter.Width = endsLine ? 0 : WidthOf(token, tokenSize);
            pen += letter.Width;

            int lineStart = _lines[^1].First;
            // Invisible letters may overhang, so a space at the end of a line doesn't wrap. A line
            // keeps at least one letter even if that is too wide, and the small tolerance absorbs
            // rounding.
            if (pen > width + 0.01f && letter.IsVisible && i > lineStart)
            {
                // The word began the line, so moving it down wouldn't help, and it is split at
                // this letter instead.
                bool isWordTooLong = wordStart <= lineStart;
                BreaksWords = BreaksWords || isWordTooLong;
                _wraps = true;
                // Moves pen into the new line's coordinates. With letters 20 wide and a width of
                // 100, the last letter of "aa bbb" ends at 120; "bbb" started at 60, so pen
                // becomes 60.
                pen -= StartLine(isWordTooLong ? i : wordStart);
            }

            // Comes after the overflow test, so the space behind a letter can't push that letter
            // to the next line. It follows the base size, not a size tag.
            pen += spacing * size;
            if (endsLine)
            {
                // The line break belongs to the line it ends. At the end of the text it leaves an
                // empty last line.
                _lines.Add().First = i + 1;
                pen = 0;
            }

            wordStart = token.Character is ' ' or '\n' ? i + 1 : wordStart;
        }

        MeasureLines(size);
    }

    /// <summary>Arranges wrapped text again, in about the narrowest width that needs no further line.</summary>
    public void Balance(Font font, float size, float spacing, bool tabularDigits)
    {
        if (!_wraps || BreaksWords)
        {
            return;
        }

        int lineCount = _lines.Count;
        float fitting = Size.X;
        // Bisects between half the present width and all of it. From 400, the range of 200 shrinks
        // to 12.5 in four steps.
        float tooNarrow = fitting / 2;
        for (int step = 0; step < BalanceSteps; step++)
        {
            float width = (fitting + tooNarrow) / 2;
            Arrange(font, size, spacing, tabularDigits, width);
            if (_lines.Count == lineCount && !BreaksWords)
            {
                fitting = width;
            }
            else
            {
                tooNarrow = width;
            }
        }

        // The last width tried may have been too narrow, so the best one is arranged once more.
        Arrange(font, size, spacing, tabularDigits, fitting);
    }

    /// <summary>Positions all letters in a rectangle.</summary>
    /// <param name="align">From (0, 0) at the bottom left to (1, 1) at the top right.</param>
    public void Place(Font font, float size, Rect box, Vector2 align)
    {
        // For a box from 0 to 100 and text 40 high, the top is at 40, 70 or 100 when align.Y is 0,
        // 0.5 or 1.
        float top = box.Y + Size.Y + (box.Height - Size.Y) * align.Y;
        for (int index = 0; index < _lines.Count; index++)
        {
            ref var line = ref _lines[index];
            float left = box.X + (box.Width - line.Width) * (line.Align ?? align.X);
            // Letters already include the offset from an earlier call, so they move by the
            // difference, and placing twice doesn't shift them twice.
            float move = left - line.Left;
            line.Left = left;
            // Centres the capitals in the line's height. With capitals of 0.7 ems, the baseline is
            // 0.96 ems below the top, leaving 0.26 ems free above and below. The largest size sets
            // it, so mixed sizes share a baseline.
            float baseline = top - (LineHeight + font.CapHeight) / 2 * line.LetterSize;
            int end = index + 1 < _lines.Count ? _lines[index + 1].First : Letters.Count;
            for (int i = line.First; i < end; i++)
            {
                ref var letter = ref Letters[i];
                letter.Line = index;
                letter.Baseline = baseline;
                letter.Left += move;
                PlaceCorners(ref letter, Tokens[i], SizeOf(Tokens[i], size), font.CapHeight);
            }

            top -= LineHeight * line.LetterSize;
        }
    }

    /// <summary>Hides the letters from an index on, or scrambles them if a font is given, until the next <see cref="Arrange"/>.</summary>
    public void HideFrom(int first, Font? scrambleFont, float size)
    {
        // Changes with each call, so the scrambled letters flicker from paint to paint.
        _scrambleCount++;
        for (int i = first; i < Letters.Count; i++)
        {
            ref var letter = ref Letters[i];
            if (scrambleFont == null || !letter.IsVisible || Tokens[i].Icon != null)
            {
                letter.IsVisible = false;
                continue;
            }

            // On the first call, letter 0 becomes 'H' (7) and letter 1 'S' (18). The letter keeps
            // its width and the new glyph is centred in it, so the text around it stays still.
            Tokens[i].Glyph = scrambleFont.GetGlyph((char)('A' + (i * 11 + _scrambleCount * 7) % 26));
            PlaceCorners(ref letter, Tokens[i], SizeOf(Tokens[i], size), scrambleFont.CapHeight);
        }
    }

    public static float SizeOf(in TextToken token, float size) => token.Style.Size.Resolve(size) * (token.Style.IsSuperscript ? SuperscriptScale : 1);

    private static float WidthOf(in TextToken token, float size)
    {
        // A fixed cell takes precedence over icon width and bold alike.
        if (token.Style.MonospaceWidth != default)
        {
            return token.Style.MonospaceWidth.Resolve(size);
        }

        return token.Icon is { } icon
            ? (IconHeight * icon.Size.X / icon.Size.Y + 2 * IconPadding) * size
            : (token.Glyph.Advance + (token.Style.IsBold ? BoldExtraAdvance : 0)) * size;
    }

    private static void PlaceCorners(ref Letter letter, in TextToken token, float size, float capitalHeight)
    {
        // size is already reduced for a superscript, so dividing restores the full one: 24 / 0.6 =
        // 40, raised by 0.35 * 40 = 14.
        float baseline = letter.Baseline + (token.Style.IsSuperscript ? SuperscriptOffset * size / SuperscriptScale : 0);
        Rect box;
        if (token.Icon is { } icon)
        {
            float height = IconHeight * size;
            float width = height * icon.Size.X / icon.Size.Y;
            // Centres the icon on half the height of a capital, as it has no baseline of its own.
            box = new(letter.Left + (letter.Width - width) / 2, baseline + (capitalHeight * size - height) / 2, width, height);
        }
        else
        {
            var glyph = token.Glyph;
            float padding = (letter.Width - glyph.Advance * size) / 2; // centres the glyph in a monospaced cell
            box = new(letter.Left + padding + glyph.Bounds.X * size, baseline + glyph.Bounds.Y * size, glyph.Bounds.Width * size, glyph.Bounds.Height * size);
        }

        float low = 0, high = 0;
        if (token.Style.IsItalic && token.Icon == null)
        {
            // Slants about the baseline: a top edge 30 units above it moves 6 to the right, and a
            // bottom edge below it moves left. The advance stays the same.
            low = Slant * (box.Y - baseline);
            high = Slant * (box.Top - baseline);
        }

        letter.BottomLeft = new(box.X + low, box.Y);
        letter.TopLeft = new(box.X + high, box.Top);
        letter.TopRight = new(box.Right + high, box.Top);
        letter.BottomRight = new(box.Right + low, box.Y);
    }

    /// <summary>Starts a new line at a letter of the current line.</summary>
    /// <returns>The distance the letters moved left.</returns>
    private float StartLine(int first)
    {
        _lines.Add().First = first;
        float left = Letters[first].Left;
        for (int i = first; i < Letters.Count; i++)
        {
            Letters[i].Left -= left;
        }

        return left;
    }

    private void MeasureLines(float size)
    {
        var total = Vector2.Zero;
        for (int index = 0; index < _lines.Count; index++)
        {
            ref var line = ref _lines[index];
            int end = index + 1 < _lines.Count ? _lines[index + 1].First : Letters.Count;
            for (int i = line.First; i < end; i++)
            {
                line.LetterSize = MathF.Max(line.LetterSize, SizeOf(Tokens[i], size));
                // The last align tag in a line decides for the whole line.
                line.Align = Tokens[i].Style.Align ?? line.Align;
                if (Letters[i].IsVisible)
                {
                    // Ends at the last visible letter, so trailing spaces affect neither alignment
                    // nor the measured size.
                    line.Width = Letters[i].Left + Letters[i].Width;
                }
            }

            // A line without letters takes the base size, so that blank lines keep their height.
            line.LetterSize = line.LetterSize > 0 ? line.LetterSize : size;
            total = new(MathF.Max(total.X, line.Width), total.Y + LineHeight * line.LetterSize);
        }

        Size = total;
    }

    private struct Line
    {
        public int First;

        /// <summary>The x offset applied by the last placement.</summary>
        public float Left;

        public float Width;

        /// <summary>The largest font size in the line.</summary>
        public float LetterSize;

        public float? Align;
    }
}
