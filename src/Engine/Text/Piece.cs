namespace Engine;

/// <summary>One parsed character or icon, with the style set by the preceding tags.</summary>
internal struct Piece
{
    public char Character;

    /// <summary>If set, drawn instead of a character.</summary>
    public Sprite? Icon;

    /// <summary>Set during layout.</summary>
    public Glyph Glyph;

    public Length Gap;

    public PieceStyle Style;
}

/// <summary>The style state that rich text tags modify.</summary>
internal struct PieceStyle
{
    public static readonly PieceStyle Normal = new() { Size = new Length(1, 0) };

    public Length Size;

    /// <summary>A fixed advance for every letter; zero uses the glyph's own.</summary>
    public Length Cell;

    public Color? Color;

    /// <summary>0 is left, 0.5 centre, 1 right.</summary>
    public float? Align;

    public bool IsBold, IsItalic, IsStruck, IsRaised, IsTinted;
}

/// <summary>A length in ems plus canvas units.</summary>
internal readonly record struct Length(float Sizes, float Units)
{
    public float At(float size) => Sizes * size + Units;
}
