namespace Engine;

/// <summary>A letter of a font. All but its place in the picture is measured in text sizes, from where the pen stands on the line.</summary>
/// <param name="Place">Its pixels in the atlas.</param>
/// <param name="Box">Where they are drawn, with room for an outline. Empty for spaces.</param>
/// <param name="Advance">The way to the next letter.</param>
internal readonly record struct Glyph(Font Font, int Index, Area Place, Area Box, float Advance)
{
    public bool IsVisible => Box.Width > 0;
}
