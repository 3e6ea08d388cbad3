/*
 * Builds single-color textures by packing the color once and copying that value into every pixel.
 */
using Engine;

namespace Game.Extras;

public static class TextureUtils
{
    /// <summary>Creates a solid-color texture.</summary>
    public static Texture CreateFlatBackgroundTexture(int width, int height, Color color)
    {
        var picture = new Texture(width, height);
        picture.Pixels.AsSpan().Fill(color.Packed);
        return picture;
    }
}
