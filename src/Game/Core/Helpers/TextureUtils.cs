using Engine;

namespace Game;

public static class TextureUtils
{
    /// <summary>A picture of one colour.</summary>
    public static Picture CreateFlatBackgroundTexture(int width, int height, Color color)
    {
        var picture = new Picture(width, height);
        picture.Pixels.AsSpan().Fill(color.Packed);
        return picture;
    }
}
