using System.Numerics;

namespace Engine;

/// <summary>The parameters of one text rendering pass: shadow, outline or fill.</summary>
/// <param name="SdfThreshold">See <see cref="Vertex.SdfThreshold"/>.</param>
/// <param name="SdfGradient">See <see cref="Vertex.SdfGradient"/>.</param>
/// <param name="ShadowOffset">The downward offset, in ems.</param>
internal readonly record struct TextPass(Color Color, float SdfThreshold, float SdfGradient, float ShadowOffset)
{
    private const float Slope = DistanceField.EdgeValue / 255f / DistanceField.Spread * DistanceField.PixelsPerEm;

    /// <param name="thickness">How far the pass extends beyond the glyph's edge, in ems.</param>
    /// <param name="emsPerUnit">The inverse of the font size in the target space.</param>
    public static TextPass Create(Color color, float thickness, float emsPerUnit, float drop = 0) =>
        new(color, DistanceField.EdgeValue / 255f - thickness * Slope, Slope * emsPerUnit, drop);

    /// <summary>A copy that draws glyphs thicker by the given number of ems.</summary>
    public TextPass Dilate(float thickness) => this with { SdfThreshold = SdfThreshold - thickness * Slope };

    /// <summary>Sets all attributes of a quad's vertices except their positions.</summary>
    public void Fill(Span<Vertex> quad, Rect atlasRect)
    {
        uint color = Color.Packed;
        quad[0].TexCoord = new Vector2(atlasRect.X, atlasRect.Top);
        quad[1].TexCoord = new Vector2(atlasRect.X, atlasRect.Y);
        quad[2].TexCoord = new Vector2(atlasRect.Right, atlasRect.Y);
        quad[3].TexCoord = new Vector2(atlasRect.Right, atlasRect.Top);
        foreach (ref var vertex in quad)
        {
            vertex.Color = color;
            vertex.SdfThreshold = SdfThreshold;
            vertex.SdfGradient = SdfGradient;
        }
    }
}
