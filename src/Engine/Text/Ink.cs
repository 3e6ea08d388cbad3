using System.Numerics;

namespace Engine;

/// <summary>How one layer of a text is drawn: its shadow, its outline or the letters themselves.</summary>
/// <param name="Limit">See <see cref="Corner.Limit"/>.</param>
/// <param name="Softness">See <see cref="Corner.Softness"/>.</param>
/// <param name="Drop">How much lower it lies, at size 1.</param>
internal readonly record struct Ink(Color Color, float Limit, float Softness, float Drop)
{
    private const float Slope = DistanceField.EdgeValue / 255f / DistanceField.Reach * DistanceField.StoredSize;

    /// <param name="thickness">How much farther than the letter's edge it reaches, at size 1.</param>
    /// <param name="sizes">Text sizes in one unit of the space that it is drawn in.</param>
    public static Ink Make(Color color, float thickness, float sizes, float drop = 0) =>
        new(color, DistanceField.EdgeValue / 255f - thickness * Slope, Slope * sizes, drop);

    /// <summary>The same with letters of another weight.</summary>
    public Ink Thicker(float thickness) => this with { Limit = Limit - thickness * Slope };

    /// <summary>Write all of a rectangle's corners but their positions.</summary>
    public void Fill(Span<Corner> four, Area place)
    {
        uint color = Color.Packed;
        four[0].Place = new Vector2(place.X, place.Top);
        four[1].Place = new Vector2(place.X, place.Y);
        four[2].Place = new Vector2(place.Right, place.Y);
        four[3].Place = new Vector2(place.Right, place.Top);
        foreach (ref var corner in four)
        {
            (corner.Color, corner.Limit, corner.Softness) = (color, Limit, Softness);
        }
    }
}
