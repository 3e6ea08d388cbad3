using System.Numerics;

namespace Engine;

/// <summary>Lays out the letters of a text, and lets others change them.</summary>
public partial class Label
{
    private const int SizeTries = 8;

    /// <summary>What a line has above and below its letters, in text sizes: a text needs none of it at its ends.</summary>
    private const float FreeHeight = 0.25f;

    private readonly TextLayout layout = new();
    private Dictionary<int, LetterStyle>? styles;
    private bool isRead, isArranged;
    private (float Size, float Width) arrangedFor;

    /// <summary>May move the corners of letters, before each new mesh.</summary>
    public Action<Span<Letter>>? Shaping { get; set => Repaint(ref field, value); }

    /// <summary>The letters as they are laid out. Tags don't count, icons are one letter.</summary>
    public ReadOnlySpan<Letter> Letters
    {
        get
        {
            PlaceLetters();
            return layout.Letters.Items;
        }
    }

    private Font ActualFont => Font ?? Font.Standard;

    /// <summary>Have <see cref="Shaping"/> called anew, since what it depends on has changed.</summary>
    public void Reshape() => MarkLook();

    /// <summary>How one letter differs from the others, to be set or tweened.</summary>
    public LetterStyle Style(int letter)
    {
        styles ??= [];
        return styles.TryGetValue(letter, out var style) ? style : styles[letter] = new LetterStyle(MarkLook);
    }

    /// <inheritdoc/>
    protected override Vector2 NaturalSize(float? width)
    {
        float size = AutoSize.Y > 0 ? AutoSize.Y : FontSize;
        ArrangeFor(size, width ?? 0);
        return new(layout.Size.X + 2 * Look.Outline * size, layout.Size.Y);
    }

    /// <returns>The size of the text, without tags.</returns>
    private float PlaceLetters()
    {
        var room = ActualSize;
        float size = AutoSize.Y > 0 ? FindSize(room) : FontSize;
        ArrangeFor(size, room.X);

        float outline = Look.Outline * size;
        var box = new Area(outline - Pivot.X * room.X, -Pivot.Y * room.Y, room.X - 2 * outline, room.Y);
        layout.Place(ActualFont, size, box, Align.Pivot);
        return size;
    }

    private float FindSize(Vector2 room)
    {
        float low = AutoSize.X, high = AutoSize.Y;
        if (Fits(high, room))
        {
            return high;
        }

        for (int i = 0; i < SizeTries; i++)
        {
            float middle = (low + high) / 2;
            (low, high) = Fits(middle, room) ? (middle, high) : (low, middle);
        }

        return low;
    }

    private bool Fits(float size, Vector2 room)
    {
        ArrangeFor(size, room.X);
        return !layout.BreaksWords &&
            (room.X <= 0 || layout.Size.X + 2 * Look.Outline * size <= room.X + 0.01f) &&
            (room.Y <= 0 || layout.Size.Y - FreeHeight * size <= room.Y + 0.01f);
    }

    /// <param name="width">The label's width; 0 if it has none.</param>
    private void ArrangeFor(float size, float width)
    {
        if (!isRead)
        {
            Host.Current.Assets.Fonts.Tags.Read(shown.AsSpan(0, length), Tags, layout.Pieces);
            (isRead, isArranged) = (true, false);
        }

        float lineWidth = Wraps && width > 0 ? width - 2 * Look.Outline * size : float.PositiveInfinity;
        if (!isArranged || arrangedFor != (size, lineWidth))
        {
            layout.Arrange(ActualFont, size, Spacing, EvenDigits, lineWidth);
            (isArranged, arrangedFor) = (true, (size, lineWidth));
        }
    }

    private void Rearrange()
    {
        isArranged = false;
        MarkLook();
    }
}
