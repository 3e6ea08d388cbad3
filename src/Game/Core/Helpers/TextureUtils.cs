/*
 * Makes a picture of the given size and writes the same packed color into its whole pixel array.
 */
using Engine;

namespace Game;

public static class TextureUtils
{
    /// <summary>Creates a solid-color texture.</summary>
    public static Picture CreateFlatBackgroundTexture(int width, int height, Color color)
    {
        var picture = new Picture(width, height);
        picture.Pixels.AsSpan().Fill(color.Packed);
        return picture;
    }
}
