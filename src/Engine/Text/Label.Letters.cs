using System.Numerics;

namespace Engine;

/// <summary>Text layout and per-letter effects.</summary>
public partial class Label
{
    private const int AutoSizeIterations = 8;

    /// <summary>
    /// The empty space above and below a line's glyphs, in ems. Auto-sizing ignores it at the top and bottom of the text.
    /// </summary>
    private const float Leading = 0.25f;

    private readonly TextLayout layout = new();
    private Dictionary<int, LetterStyle>? styles;
    private bool isParsed, isArranged;
    private (float Size, float Width) arrangedFor;

    /// <summary>Called before each mesh rebuild; may move the letters' corners.</summary>
    public Action<Span<Letter>>? Shaping { get; set => SetAndRepaint(ref field, value); }

    /// <summary>The laid-out letters. Tags are excluded, and an icon counts as one letter.</summary>
    public ReadOnlySpan<Letter> Letters
    {
        get
        {
            PlaceLetters();
            return layout.Letters.Items;
        }
    }

    private Font ActualFont => Font ?? Font.Standard;

    /// <summary>Rebuilds the mesh, which runs <see cref="Shaping"/> again.</summary>
    public void Reshape() => MarkLook();

    /// <summary>The style overrides of the letter at an index, to set or tween.</summary>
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

    /// <returns>The font size used, before size tags.</returns>
    private float PlaceLetters()
    {
        var available = ActualSize;
        float size = AutoSize.Y > 0 ? FindSize(available) : FontSize;
        ArrangeFor(size, available.X);

        float outline = Look.Outline * size;
        var box = new Area(outline - Pivot.X * available.X, -Pivot.Y * available.Y, available.X - 2 * outline, available.Y);
        layout.Place(ActualFont, size, box, Align.Pivot);
        return size;
    }

    private float FindSize(Vector2 available)
    {
        float low = AutoSize.X, high = AutoSize.Y;
        if (Fits(high, available))
        {
            return high;
        }

        for (int i = 0; i < AutoSizeIterations; i++)
        {
            float middle = (low + high) / 2;
            (low, high) = Fits(middle, available) ? (middle, high) : (low, middle);
        }

        return low;
    }

    private bool Fits(float size, Vector2 available)
    {
        ArrangeFor(size, available.X);
        return !layout.BreaksWords &&
            (available.X <= 0 || layout.Size.X + 2 * Look.Outline * size <= available.X + 0.01f) &&
            (available.Y <= 0 || layout.Size.Y - Leading * size <= available.Y + 0.01f);
    }

    /// <param name="width">The label's width; 0 if unconstrained.</param>
    private void ArrangeFor(float size, float width)
    {
        if (!isParsed)
        {
            Host.Current.Assets.Fonts.Tags.Read(characters.AsSpan(0, length), Tags, layout.Pieces);
            (isParsed, isArranged) = (true, false);
        }

        float lineWidth = Wraps && width > 0 ? width - 2 * Look.Outline * size : float.PositiveInfinity;
        if (!isArranged || arrangedFor != (size, lineWidth))
        {
            layout.Arrange(ActualFont, size, Spacing, EvenDigits, lineWidth);
            (isArranged, arrangedFor) = (true, (size, lineWidth));
        }
    }

    private void InvalidateText()
    {
        isArranged = false;
        MarkLook();
    }
}
