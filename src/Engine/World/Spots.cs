using System.Numerics;

namespace Engine;

/// <summary>Round white spots in one picture, for what needs none of its own.</summary>
internal sealed class Spots
{
    private const int Size = 64;

    public Spots()
    {
        var picture = new Picture(Size * 2, Size) { HasSmallerCopies = true };
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            int x = i % (Size * 2);
            var place = new Vector2(x % Size, i / (Size * 2)) + new Vector2(0.5f) - new Vector2(Size / 2f);
            picture.Pixels[i] = (x < Size ? SoftAt(place) : BallAt(place)).Packed;
        }

        Soft = new("Soft", picture, new(0, 0, Size, Size));
        Ball = new("Ball", picture, new(Size, 0, Size, Size));
    }

    /// <summary>Fades to its rim: for shadows, sparks and glows.</summary>
    public Sprite Soft { get; }

    /// <summary>Sharp, and a little darker below: for puffs of dust and smoke.</summary>
    public Sprite Ball { get; }

    private static Color SoftAt(Vector2 place)
    {
        float rest = Math.Clamp(1 - place.Length() / (Size / 2f - 1), 0, 1);
        return Color.White.Fade(rest * rest * (3 - 2 * rest));
    }

    private static Color BallAt(Vector2 place)
    {
        float shade = Math.Clamp((place - new Vector2(-5, -7)).Length() / (Size / 2f) - 0.75f, 0, 1) * 0.5f;
        return new Color(1 - shade, 1 - shade * 0.85f, 1 - shade * 0.5f).Fade(Math.Clamp(Size / 2f - 2 - place.Length(), 0, 1));
    }
}
