using System.Numerics;

namespace Engine;

/// <summary>Puts the letters of a text into lines, and the lines into a rectangle.</summary>
internal sealed class TextLayout
{
    private const float LineHeight = 1.22f;
    private const float IconHeight = 1.25f;
    private const float IconRoom = 0.08f;
    private const float BoldRoom = 0.04f;
    private const float RaisedSize = 0.6f;
    private const float RaisedBy = 0.35f;
    private const float Slant = 0.2f;

    private readonly Batch<Line> lines = new();
    private int scrambles;

    public Batch<Piece> Pieces { get; } = new();

    public Batch<Letter> Letters { get; } = new();

    /// <summary>The width of the longest line and the height of all.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether a word had to be broken, since it is longer than a line.</summary>
    public bool BreaksWords { get; private set; }

    /// <summary>Put all letters into lines.</summary>
    /// <param name="spacing">More room between letters, as a share of the size.</param>
    /// <param name="width">Where lines break.</param>
    public void Arrange(Font font, float size, float spacing, bool evenDigits, float width)
    {
        BreaksWords = false;
        Letters.Clear();
        lines.Clear();
        lines.Add();

        float pen = 0, previousSize = 0;
        int wordStart = 0;
        Glyph previous = default;
        for (int i = 0; i < Pieces.Count; i++)
        {
            ref var piece = ref Pieces[i];
            bool endsLine = piece.Character == '\n';
            float own = SizeOf(piece, size);
            piece.Glyph = endsLine || piece.Icon != null ? default : font.Find(piece.Character, evenDigits);
            pen += piece.Gap.At(own) + (own == previousSize ? font.Kerning(previous, piece.Glyph) * own : 0);
            (previous, previousSize) = (piece.Glyph, own);

            ref var letter = ref Letters.Add();
            letter.Character = piece.Character;
            letter.IsVisible = piece.Icon != null || piece.Glyph.IsVisible;
            (letter.Left, letter.Width) = (pen, endsLine ? 0 : WidthOf(piece, own));
            pen += letter.Width;

            int lineStart = lines[^1].First;
            if (pen > width + 0.01f && letter.IsVisible && i > lineStart)
            {
                bool isWordTooLong = wordStart <= lineStart;
                BreaksWords |= isWordTooLong;
                pen -= StartLine(isWordTooLong ? i : wordStart);
            }

            pen += spacing * size;
            if (endsLine)
            {
                lines.Add().First = i + 1;
                pen = 0;
            }

            wordStart = piece.Character is ' ' or '\n' ? i + 1 : wordStart;
        }

        MeasureLines(font, size);
    }

    /// <summary>Give all letters their places in a rectangle.</summary>
    /// <param name="align">From 0 to 1, from the bottom left.</param>
    public void Place(Font font, float size, Area box, Vector2 align)
    {
        float top = box.Y + Size.Y + (box.Height - Size.Y) * align.Y;
        for (int index = 0; index < lines.Count; index++)
        {
            ref var line = ref lines[index];
            float left = box.X + (box.Width - line.Width) * (line.Align ?? align.X);
            float move = left - line.Left;
            line.Left = left;
            float baseline = top - (LineHeight + font.CapitalHeight) / 2 * line.LetterSize;
            int end = index + 1 < lines.Count ? lines[index + 1].First : Letters.Count;
            for (int i = line.First; i < end; i++)
            {
                ref var letter = ref Letters[i];
                (letter.Line, letter.Baseline) = (index, baseline);
                letter.Left += move;
                PlaceCorners(ref letter, Pieces[i], SizeOf(Pieces[i], size), font.CapitalHeight);
            }

            top -= LineHeight * line.LetterSize;
        }
    }

    /// <summary>Hide the last letters, or show others in their place. It lasts until the next <see cref="Arrange"/>.</summary>
    public void Cover(int first, Font? others, float size)
    {
        scrambles++;
        for (int i = first; i < Letters.Count; i++)
        {
            ref var letter = ref Letters[i];
            if (others == null || !letter.IsVisible || Pieces[i].Icon != null)
            {
                letter.IsVisible = false;
                continue;
            }

            Pieces[i].Glyph = others.Find((char)('A' + (i * 11 + scrambles * 7) % 26));
            PlaceCorners(ref letter, Pieces[i], SizeOf(Pieces[i], size), others.CapitalHeight);
        }
    }

    public static float SizeOf(in Piece piece, float size) => piece.Style.Size.At(size) * (piece.Style.IsRaised ? RaisedSize : 1);

    private static float WidthOf(in Piece piece, float size)
    {
        if (piece.Style.Cell != default)
        {
            return piece.Style.Cell.At(size);
        }

        return piece.Icon is { } icon
            ? (IconHeight * icon.Size.X / icon.Size.Y + 2 * IconRoom) * size
            : (piece.Glyph.Advance + (piece.Style.IsBold ? BoldRoom : 0)) * size;
    }

    private static void PlaceCorners(ref Letter letter, in Piece piece, float size, float capitalHeight)
    {
        float baseline = letter.Baseline + (piece.Style.IsRaised ? RaisedBy * size / RaisedSize : 0);
        Area box;
        if (piece.Icon is { } icon)
        {
            float height = IconHeight * size, width = height * icon.Size.X / icon.Size.Y;
            box = new(letter.Left + (letter.Width - width) / 2, baseline + (capitalHeight * size - height) / 2, width, height);
        }
        else
        {
            var glyph = piece.Glyph;
            float aside = (letter.Width - glyph.Advance * size) / 2; // what a wider cell leaves free
            box = new(letter.Left + aside + glyph.Box.X * size, baseline + glyph.Box.Y * size, glyph.Box.Width * size, glyph.Box.Height * size);
        }

        float low = 0, high = 0;
        if (piece.Style.IsItalic && piece.Icon == null)
        {
            (low, high) = (Slant * (box.Y - baseline), Slant * (box.Top - baseline));
        }

        letter.BottomLeft = new(box.X + low, box.Y);
        letter.TopLeft = new(box.X + high, box.Top);
        letter.TopRight = new(box.Right + high, box.Top);
        letter.BottomRight = new(box.Right + low, box.Y);
    }

    /// <summary>Begin a line with a letter that stood in the last one.</summary>
    /// <returns>How far the letters went left.</returns>
    private float StartLine(int first)
    {
        lines.Add().First = first;
        float left = Letters[first].Left;
        for (int i = first; i < Letters.Count; i++)
        {
            Letters[i].Left -= left;
        }

        return left;
    }

    private void MeasureLines(Font font, float size)
    {
        var all = Vector2.Zero;
        for (int index = 0; index < lines.Count; index++)
        {
            ref var line = ref lines[index];
            int end = index + 1 < lines.Count ? lines[index + 1].First : Letters.Count;
            for (int i = line.First; i < end; i++)
            {
                line.LetterSize = MathF.Max(line.LetterSize, SizeOf(Pieces[i], size));
                line.Align = Pieces[i].Style.Align ?? line.Align;
                if (Letters[i].IsVisible)
                {
                    line.Width = Letters[i].Left + Letters[i].Width;
                }
            }

            line.LetterSize = line.LetterSize > 0 ? line.LetterSize : size;
            all = new(MathF.Max(all.X, line.Width), all.Y + LineHeight * line.LetterSize);
        }

        Size = all;
    }

    private struct Line
    {
        public int First;

        /// <summary>Where it was placed last.</summary>
        public float Left;

        public float Width;

        /// <summary>The size of its largest letter.</summary>
        public float LetterSize;

        public float? Align;
    }
}
