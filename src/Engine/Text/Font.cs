using System.Numerics;

namespace Engine;

/// <summary>
/// A font whose letters are stored as distances to their outline: sharp at every size, and an outline of any thickness is only
/// another limit. They lie in one picture with the icons.
/// </summary>
public sealed class Font
{
    static Font() => AssetStore.Register("fonts", ".ttf", source => new Font(source));

    internal Font(AssetSource source) => Name = source.Name;

    public string Name { get; }

    /// <summary>The picture with the letters, for <see cref="DrawCommand.Picture"/>.</summary>
    public Picture Picture { get; } = new(1, 1);

    /// <summary>Whether this font or one of its fallbacks can write the letter.</summary>
    public bool Has(char letter) => letter >= ' ';

    /// <summary>How wide a line is at size 1.</summary>
    /// <param name="evenDigits">All digits as wide as the widest, so that running numbers don't tremble.</param>
    public float Measure(ReadOnlySpan<char> text, bool evenDigits = false) => text.Length * 0.5f;

    /// <summary>The rectangles that <see cref="Write"/> needs at most.</summary>
    public static int RectanglesFor(int letters, TextLook look) => letters * (1 + (look.Outline > 0 ? 1 : 0) + (look.Drop > 0 ? 1 : 0));

    /// <summary>Write one line without a <see cref="Label"/>, on the screen or in the world, without garbage.</summary>
    /// <param name="at">The line's middle.</param>
    /// <param name="right">The direction of writing, as long as the text's size.</param>
    /// <param name="up">Upwards, as long as the text's size.</param>
    /// <param name="corners">At least four for each of <see cref="RectanglesFor"/>.</param>
    /// <returns>How many corners were written.</returns>
    public int Write(ReadOnlySpan<char> text, Vector3 at, Vector3 right, Vector3 up, Color color, TextLook look, Span<Corner> corners) => 0;
}
