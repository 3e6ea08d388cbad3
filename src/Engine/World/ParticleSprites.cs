using System.Numerics;

namespace Engine;

/// <summary>Generated white sprites in one texture, for particles, shadows and ribbons without a sprite of their own.</summary>
internal sealed class ParticleSprites
{
    private const int Size = 64;

    public ParticleSprites()
    {
        var texture = new Texture(Size * 2, Size) { HasMipmaps = true };
        for (int i = 0; i < texture.Pixels.Length; i++)
        {
            int x = i % (Size * 2);
            var offset = new Vector2(x % Size, i / (Size * 2)) + new Vector2(0.5f) - new Vector2(Size / 2f);
            texture.Pixels[i] = (x < Size ? SoftDotAt(offset) : PuffAt(offset)).Packed;
        }

        SoftDot = new("Soft", texture, new(0, 0, Size, Size));
        Puff = new("Ball", texture, new(Size, 0, Size, Size));
    }

    /// <summary>Fades out towards the rim: for shadows, sparks and glows.</summary>
    public Sprite SoftDot { get; }

    /// <summary>Hard-edged and shaded at the bottom: for dust and smoke.</summary>
    public Sprite Puff { get; }

    private static Color SoftDotAt(Vector2 offset)
    {
        float falloff = Math.Clamp(1 - offset.Length() / (Size / 2f - 1), 0, 1);
        return Color.White.Fade(falloff * falloff * (3 - 2 * falloff));
    }

    private static Color PuffAt(Vector2 offset)
    {
        float shade = Math.Clamp((offset - new Vector2(-5, -7)).Length() / (Size / 2f) - 0.75f, 0, 1) * 0.5f;
        return new Color(1 - shade, 1 - shade * 0.85f, 1 - shade * 0.5f).Fade(Math.Clamp(Size / 2f - 2 - offset.Length(), 0, 1));
    }
}
