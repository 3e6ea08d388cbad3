namespace Engine;

/// <summary>One parsed character or icon, with the style set by the preceding tags.</summary>
internal struct TextToken
{
    public char Character;

    /// <summary>If set, drawn instead of a character.</summary>
    public Sprite? Icon;

    /// <summary>Set during layout.</summary>
    public Glyph Glyph;

    public TextLength SpaceBefore;

    public TokenStyle Style;
}

/// <summary>The style state that rich text tags modify.</summary>
internal struct TokenStyle
{
    public static readonly TokenStyle Normal = new() { Size = new TextLength(1, 0) };

    public TextLength Size;

    /// <summary>A fixed advance for every letter; zero uses the glyph's own.</summary>
    public TextLength MonospaceWidth;

    public Color? Color;

    /// <summary>0 is left, 0.5 centre, 1 right.</summary>
    public float? Align;

    public bool IsBold, IsItalic, IsStrikethrough, IsSuperscript, IsTinted;
}

/// <summary>A length in ems plus canvas units.</summary>
internal readonly record struct TextLength(float Ems, float Units)
{
    public float Resolve(float size) => Ems * size + Units;
}
