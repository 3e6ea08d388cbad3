using System.Numerics;

namespace Engine;

/// <summary>
/// A textured triangle or quadrilateral on screen. Positions are in pixels, whose centres are whole numbers.
/// Everything that changes from pixel to pixel is linear once it is multiplied by the nearness, which is the first corner's distance / a point's.
/// </summary>
internal unsafe struct ScreenQuad
{
    /// <summary>The corners, counter-clockwise. A triangle repeats the last one.</summary>
    public Vector4 X, Y;

    /// <summary>At the first corner: depth from 0 to 1; nearness; texture coordinate * nearness.</summary>
    public Vector4 Values;

    /// <summary>The change of <see cref="Values"/> from one pixel to the next.</summary>
    public Vector4 ValuesPerX, ValuesPerY;

    /// <summary>Unless the corners have different ones; see <see cref="Engine.Color.Packed"/>.</summary>
    public uint OnlyColor;

    /// <summary>At the first corner: red, green, blue and alpha from 0 to 255, premultiplied * nearness.</summary>
    public Vector4 Color;

    public Vector4 ColorPerX, ColorPerY;

    /// <summary>The texture coordinates stay between these, even where a sliver's are inexact.</summary>
    public Vector2 MinTexCoord, MaxTexCoord;

    public uint* Texels;

    public int TexelsPerRow;

    /// <summary>For glyphs: the distance field value at the edge, from 0 to 255, and how many steps of 255 the coverage changes with it at the first corner.</summary>
    public float GlyphThreshold, GlyphSharpness;

    public PixelBounds Bounds;

    public ScreenQuadFeatures Features;
}
