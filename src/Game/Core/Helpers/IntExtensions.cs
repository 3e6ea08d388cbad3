/*
 * Runs the float tween and rounds what it gives at each step, so the callback, which may be null,
 * sees whole numbers.
 */
using Engine;

namespace Game;

public static class IntExtensions
{
    /// <summary>Count to an amount in whole numbers.</summary>
    public static Tween CounterTween(this int endAmount, int from, Action<int>? callback, float duration, Ease ease, float delay = 0) =>
        ((float)endAmount).CounterTween(from, duration, ease, delay, value => callback?.Invoke((int)MathF.Round(value)));
}
