using Engine;

namespace Game.Extras;

public static class IntExtensions
{
    /// <summary>Tweens a number up or down to this amount, passing rounded values to the callback.</summary>
    public static Tween CounterTween(this int endAmount, int from, Action<int>? callback, float duration, Ease ease, float delay = 0) =>
        ((float)endAmount).CounterTween(from, duration, ease, delay, value => callback?.Invoke((int)MathF.Round(value)));
}
