using System.Numerics;

namespace Engine;

/// <param name="Position">In clip space.</param>
/// <param name="Color">From 0 to 255, premultiplied.</param>
internal readonly record struct QuadCorner(Vector4 Position, Vector2 TexCoord, Vector4 Color)
{
    /// <summary>Negative in front of the near plane.</summary>
    public float NearDistance => Position.Z + Position.W;

    public static QuadCorner Lerp(in QuadCorner from, in QuadCorner to, float amount) => new(
        Vector4.Lerp(from.Position, to.Position, amount), Vector2.Lerp(from.TexCoord, to.TexCoord, amount), Vector4.Lerp(from.Color, to.Color, amount));
}
