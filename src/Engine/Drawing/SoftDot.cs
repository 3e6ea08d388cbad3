using System.Numerics;

namespace Engine;

/// <summary>A round white spot that fades to its rim: for shadows, sparks and glows.</summary>
internal static class SoftDot
{
    private const int Size = 64;

    public static Sprite Make()
    {
        var picture = new Picture(Size, Size) { HasSmallerCopies = true };
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            var place = new Vector2(i % Size, i / Size) + new Vector2(0.5f) - new Vector2(Size / 2f);
            float rest = Math.Clamp(1 - place.Length() / (Size / 2f - 1), 0, 1);
            picture.Pixels[i] = Color.White.Fade(rest * rest * (3 - 2 * rest)).Packed;
        }

        return new Sprite("SoftDot", picture, new(0, 0, Size, Size));
    }
}
