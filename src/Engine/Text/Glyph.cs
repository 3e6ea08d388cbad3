namespace Engine;

/// <summary>A glyph of a font. Metrics are in ems, relative to the pen position on the baseline.</summary>
/// <param name="AtlasRect">The glyph's rectangle in the atlas, in pixels.</param>
/// <param name="Bounds">The quad to draw, padded for an outline. Empty for whitespace.</param>
/// <param name="Advance">The distance the pen moves to the next glyph.</param>
internal readonly record struct Glyph(Font Font, int Index, Rect AtlasRect, Rect Bounds, float Advance)
{
    public bool IsVisible => Bounds.Width > 0;
}
