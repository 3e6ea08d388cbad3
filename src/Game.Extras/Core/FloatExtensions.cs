using System.Numerics;
using Engine;

namespace Game.Extras;

public static class FloatExtensions
{
    /// <summary>Rounds to the nearest 0.5.</summary>
    public static float RoundToMidpoint(this float value) => MathF.Round(value * 2, MidpointRounding.AwayFromZero) * 0.5f;

    /// <summary>Maps a value linearly from one range to another, without clamping.</summary>
    public static float Remap(this float value, float fromMin, float fromMax, float toMin, float toMax) =>
        (value - fromMin) / (fromMax - fromMin) * (toMax - toMin) + toMin;

    /// <summary>Returns a random value between X and Y, inclusive.</summary>
    public static float RandomBetween(this Vector2 range) => Rng.Shared.Range(range.X, range.Y);

    /// <summary>Tweens a number up or down to this amount, passing each value to the callback.</summary>
    public static Tween CounterTween(
        this float endAmount, float from, float duration, Ease ease, float delay = 0, Action<float>? callback = null)
    {
        var counter = new Counter(from, callback);
        return Tween.To(counter, static counter => counter.Value, static (counter, value) => counter.Show(value), endAmount, duration)
            .Ease(ease).Delay(delay);
    }

    private sealed class Counter(float from, Action<float>? callback)
    {
        public float Value { get; private set; } = from;

        public void Show(float value)
        {
            Value = value;
            callback?.Invoke(value);
        }
    }
}
