using Engine;

namespace Game.Core;

public static class ImageUtils
{
    public static Image SetAlpha(this Image image, float alpha)
    {
        image.Color = image.Color with { A = alpha };
        return image;
    }
}
