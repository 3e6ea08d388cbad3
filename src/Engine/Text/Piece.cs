namespace Engine;

/// <summary>One character or icon of a text, with what the tags before it say.</summary>
internal struct Piece
{
    public char Character;

    /// <summary>An icon in place of a character.</summary>
    public Sprite? Icon;

    /// <summary>The character's look, once it is laid out.</summary>
    public Glyph Glyph;

    /// <summary>Room left free before it.</summary>
    public Length Gap;

    public PieceStyle Style;
}

/// <summary>What tags change, until they are closed.</summary>
internal struct PieceStyle
{
    public static readonly PieceStyle Normal = new() { Size = new Length(1, 0) };

    public Length Size;

    /// <summary>The width of every letter, if it isn't its own.</summary>
    public Length Cell;

    public Color? Color;

    /// <summary>0 left, 0.5 in the middle, 1 right.</summary>
    public float? Align;

    public bool IsBold, IsItalic, IsStruck, IsRaised, IsTinted;
}

/// <summary>So many text sizes, and so many units.</summary>
internal readonly record struct Length(float Sizes, float Units)
{
    public float At(float size) => Sizes * size + Units;
}
