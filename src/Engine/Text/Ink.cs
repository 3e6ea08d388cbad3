using System.Numerics;

namespace Engine;

/// <summary>The parameters of one text rendering pass: shadow, outline or fill.</summary>
/// <param name="Limit">See <see cref="Corner.Limit"/>.</param>
/// <param name="Softness">See <see cref="Corner.Softness"/>.</param>
/// <param name="Drop">The downward offset, in ems.</param>
internal readonly record struct Ink(Color Color, float Limit, float Softness, float Drop)
{
    private const float Slope = DistanceField.EdgeValue / 255f / DistanceField.Reach * DistanceField.StoredSize;

    /// <param name="thickness">How far the pass extends beyond the glyph's edge, in ems.</param>
    /// <param name="emsPerUnit">The inverse of the font size in the target space.</param>
    public static Ink Make(Color color, float thickness, float emsPerUnit, float drop = 0) =>
        new(color, DistanceField.EdgeValue / 255f - thickness * Slope, Slope * emsPerUnit, drop);

    /// <summary>A copy that draws glyphs thicker by the given number of ems.</summary>
    public Ink Thicker(float thickness) => this with { Limit = Limit - thickness * Slope };

    /// <summary>Sets all attributes of a quad's vertices except their positions.</summary>
    public void Fill(Span<Corner> quad, Area atlasRect)
    {
        uint color = Color.Packed;
        quad[0].Place = new Vector2(atlasRect.X, atlasRect.Top);
        quad[1].Place = new Vector2(atlasRect.X, atlasRect.Y);
        quad[2].Place = new Vector2(atlasRect.Right, atlasRect.Y);
        quad[3].Place = new Vector2(atlasRect.Right, atlasRect.Top);
        foreach (ref var vertex in quad)
        {
            (vertex.Color, vertex.Limit, vertex.Softness) = (color, Limit, Softness);
        }
    }
}
