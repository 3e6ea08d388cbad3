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

    private readonly TextLayout _layout = new();
    private Dictionary<int, LetterStyle>? _styles;
    private Action<Span<Letter>>? _letterModifier;
    private bool _isParsed, _isArranged;
    private (float Size, float Width) _arrangedFor;

    /// <summary>Called before each mesh rebuild; may move the letters' corners.</summary>
    public event Action<Span<Letter>>? LetterModifier
    {
        add => SetAndRepaint(ref _letterModifier, _letterModifier + value);
        remove => SetAndRepaint(ref _letterModifier, _letterModifier - value);
    }

    /// <summary>The laid-out letters. Tags are excluded, and an icon counts as one letter.</summary>
    public ReadOnlySpan<Letter> Letters
    {
        get
        {
            PlaceLetters();
            return _layout.Letters.Items;
        }
    }

    private Font ActualFont => Font ?? Font.Default;

    /// <summary>Rebuilds the mesh, which runs <see cref="LetterModifier"/> again.</summary>
    public void InvalidateLetters() => InvalidateGeometry();

    /// <summary>The style overrides of the letter at an index, to set or tween.</summary>
    public LetterStyle GetLetterStyle(int letter)
    {
        _styles ??= [];
        return _styles.TryGetValue(letter, out var style) ? style : _styles[letter] = new LetterStyle(InvalidateGeometry);
    }

    /// <inheritdoc/>
    protected override Vector2 NaturalSize(float? width)
    {
        float size = AutoSize.Y > 0 ? AutoSize.Y : FontSize;
        ArrangeFor(size, width ?? 0);
        return new(_layout.Size.X + 2 * TextStyle.Outline * size, _layout.Size.Y);
    }

    /// <returns>The font size used, before size tags.</returns>
    private float PlaceLetters()
    {
        var available = ActualSize;
        float size = AutoSize.Y > 0 ? FindSize(available) : FontSize;
        ArrangeFor(size, available.X);

        float outline = TextStyle.Outline * size;
        var box = new Rect(outline - Pivot.X * available.X, -Pivot.Y * available.Y, available.X - 2 * outline, available.Y);
        _layout.Place(ActualFont, size, box, Align.Pivot);
        return size;
    }

    private float FindSize(Vector2 available)
    {
        float low = AutoSize.X;
        float high = AutoSize.Y;
        if (Fits(high, available))
        {
            return high;
        }

        for (int i = 0; i < AutoSizeIterations; i++)
        {
            float middle = (low + high) / 2;
            if (Fits(middle, available))
            {
                low = middle;
            }
            else
            {
                high = middle;
            }
        }

        return low;
    }

    private bool Fits(float size, Vector2 available)
    {
        ArrangeFor(size, available.X);
        return !_layout.BreaksWords &&
            (available.X <= 0 || _layout.Size.X + 2 * TextStyle.Outline * size <= available.X + 0.01f) &&
            (available.Y <= 0 || _layout.Size.Y - Leading * size <= available.Y + 0.01f);
    }

    /// <param name="width">The label's width; 0 if unconstrained.</param>
    private void ArrangeFor(float size, float width)
    {
        if (!_isParsed)
        {
            Host.Current.Assets.Fonts.Parser.Parse(_characters.AsSpan(0, _length), RichText, AllCaps, _layout.Tokens);
            _isParsed = true;
            _isArranged = false;
        }

        float lineWidth = WordWrap && width > 0 ? width - 2 * TextStyle.Outline * size : float.PositiveInfinity;
        if (!_isArranged || _arrangedFor != (size, lineWidth))
        {
            _layout.Arrange(ActualFont, size, Spacing, TabularDigits, lineWidth);
            if (BalancesLines)
            {
                _layout.Balance(ActualFont, size, Spacing, TabularDigits);
            }

            _isArranged = true;
            _arrangedFor = (size, lineWidth);
        }
    }

    private void InvalidateText()
    {
        _isArranged = false;
        InvalidateGeometry();
    }
}
