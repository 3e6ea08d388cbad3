/*
 * Moves a scroll view to its top, its bottom or an item, at once by setting ScrollPosition or over
 * time with a tween. The timed methods pick a target position and pass it to Scroll, which starts
 * the tween and returns it.
 */
using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Scrolls a view so that an item or a point is centered.</summary>
public static class ScrollViewUtils
{
    public static void FocusOnItem(this ScrollView scrollView, Element item) => scrollView.ScrollPosition = scrollView.PositionOf(item);

    /// <summary>
    /// Y is 1 at the top and 0 at the bottom; X keeps its current value.
    /// </summary>
    public static void FocusOnTop(this ScrollView scrollView) => scrollView.ScrollPosition = scrollView.ScrollPosition with { Y = 1 };

    /// <summary>
    /// Unlike FocusOnTop, this also scrolls X to 0.
    /// </summary>
    public static Tween DoFocusOnTop(this ScrollView scrollView, float duration, Ease ease, Action? onComplete = null) =>
        Scroll(scrollView, new(0, 1), duration, ease, onComplete);

    public static Tween DoFocusOnBottom(this ScrollView scrollView, float duration, Ease ease, Action? onComplete = null) =>
        Scroll(scrollView, Vector2.Zero, duration, ease, onComplete);

    public static Tween DoFocusOnItem(this ScrollView scrollView, Element item, float duration, Ease ease, Action? onComplete = null) =>
        Scroll(scrollView, scrollView.PositionOf(item), duration, ease, onComplete);

    private static Tween Scroll(ScrollView scrollView, Vector2 position, float duration, Ease ease, Action? onComplete)
    {
        var tween = scrollView.ScrollTo(position, duration).Ease(ease);
        return onComplete == null ? tween : tween.OnComplete(onComplete);
    }
}
