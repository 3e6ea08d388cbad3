using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="ImageUtils"/>.</summary>
public static class ImageExtras
{
    /// <summary>Tweens the fill amount; the end value is clamped to 0..1.</summary>
    public static Tween TweenFillAmount(this Image target, float endValue, float duration) =>
        Tween.To(target, static image => image.Fill, static (image, fill) => image.Fill = fill, Math.Clamp(endValue, 0, 1), duration);
}
