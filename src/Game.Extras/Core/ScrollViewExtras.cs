using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="ScrollViewUtils"/>.</summary>
public static class ScrollViewExtras
{
    extension(ScrollViewUtils)
    {
        /// <summary>In seconds.</summary>
        public static float ScrollFocusDuration => 1;

        public static Ease ScrollFocusEase => Ease.InOutQuint;
    }

    /// <summary>Returns the scroll position that centers the item, clamped to the content.</summary>
    public static Vector2 CalculateFocusedScrollPosition(this ScrollView scrollView, Element item) => scrollView.PositionOf(item);

    /// <param name="focusPoint">In content space, measured from the bottom-left corner.</param>
    public static Vector2 CalculateFocusedScrollPosition(this ScrollView scrollView, Vector2 focusPoint) => scrollView.PositionOf(focusPoint);

    /// <inheritdoc cref="CalculateFocusedScrollPosition(ScrollView, Vector2)"/>
    public static void FocusAtPoint(this ScrollView scrollView, Vector2 focusPoint) => scrollView.ScrollPosition = scrollView.PositionOf(focusPoint);

    public static void FocusOnBottom(this ScrollView scrollView) => scrollView.ScrollPosition = scrollView.ScrollPosition with { Y = 0 };

    /// <summary>Scrolls in unscaled time, so it also works while the game is paused.</summary>
    /// <param name="speed">Fraction of the total distance per second.</param>
    public static IEnumerator<Wait> LerpToScrollPositionCoroutine(this ScrollView scrollView, Vector2 targetNormalizedPos, float speed)
    {
        var start = scrollView.ScrollPosition;
        for (float t = 0; t < 1; t += speed * Time.RealDelta)
        {
            scrollView.ScrollPosition = Vector2.Lerp(start, targetNormalizedPos, 1 - (1 - t) * (1 - t));
            yield return Wait.Frame;
        }

        scrollView.ScrollPosition = targetNormalizedPos;
    }

    public static IEnumerator<Wait> FocusAtPointCoroutine(this ScrollView scrollView, Vector2 focusPoint, float speed)
    {
        yield return Wait.For(scrollView.LerpToScrollPositionCoroutine(scrollView.PositionOf(focusPoint), speed));
    }

    public static IEnumerator<Wait> FocusOnItemCoroutine(this ScrollView scrollView, Element item, float speed)
    {
        yield return Wait.For(scrollView.LerpToScrollPositionCoroutine(scrollView.PositionOf(item), speed));
    }
}
