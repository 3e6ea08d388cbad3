using System.Numerics;

namespace Engine;

/// <param name="Position">In clip space.</param>
/// <param name="Color">From 0 to 255, premultiplied.</param>
internal readonly record struct QuadCorner(Vector4 Position, Vector2 TexCoord, Vector4 Color)
{
    /// <summary>Negative in front of the near plane.</summary>
    public float NearDistance => Position.Z + Position.W;

    /// <summary>Cuts off what is in front of the near plane, which can add a corner.</summary>
    /// <returns>The number of corners.</returns>
    public static int Cut(ReadOnlySpan<QuadCorner> polygon, Span<QuadCorner> visible)
    {
        int count = 0;
        for (int i = 0; i < polygon.Length; i++)
        {
            var (corner, next) = (polygon[i], polygon[i + 1 < polygon.Length ? i + 1 : 0]);
            if (corner.NearDistance > 0)
            {
                visible[count++] = corner;
            }

            if (corner.NearDistance > 0 != next.NearDistance > 0)
            {
                visible[count++] = Lerp(corner, next, corner.NearDistance / (corner.NearDistance - next.NearDistance));
            }
        }

        return count;
    }

    private static QuadCorner Lerp(in QuadCorner from, in QuadCorner to, float amount) => new(
        Vector4.Lerp(from.Position, to.Position, amount), Vector2.Lerp(from.TexCoord, to.TexCoord, amount), Vector4.Lerp(from.Color, to.Color, amount));
}
