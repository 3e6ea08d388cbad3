using Engine;

namespace Game.Core;

public static class ImageUtils
{
    public static Image SetAlpha(this Image image, float alpha)
    {
        image.Color = image.Color with { A = alpha };
        return image;
    }

    /// <summary>Tweens the fill amount; the end value is clamped to 0..1.</summary>
    public static Tween TweenFillAmount(this Image target, float endValue, float duration) =>
        Tween.To(target, static image => image.Fill, static (image, fill) => image.Fill = fill, Math.Clamp(endValue, 0, 1), duration);
}
