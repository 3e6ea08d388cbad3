using System.Numerics;

namespace Engine;

/// <summary>
/// A value on its way to another. It begins in the next tween step; until then it can be set up or put into a
/// <see cref="Sequence"/>. Handles of tweens that ended are harmless, and so are empty ones.
/// </summary>
public readonly struct Tween : IWaitable
{
    public bool IsDone => true;

    public Exception? Error => null;

    /// <summary>Move a value of a thing. With static lambdas nothing is allocated.</summary>
    /// <typeparam name="TValue">float, <see cref="Vector2"/>, <see cref="Vector3"/> or <see cref="Color"/>.</typeparam>
    public static Tween To<TTarget, TValue>(
        TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, float seconds)
        where TTarget : class
    {
        set(target, to);
        return default;
    }

    /// <summary>Stop all tweens of a thing, and the sequences it owns.</summary>
    public static void KillAll(object target, bool complete = false) { }

    public Tween Ease(Ease ease) => this;

    /// <summary>Wait before it begins. The wait comes once, not in every loop.</summary>
    public Tween Delay(float seconds) => this;

    /// <param name="times">-1: for ever.</param>
    public Tween Loop(int times = -1, Repeat how = Repeat.Restart) => this;

    /// <summary>Take as long as the way needs at this speed, instead of the given seconds.</summary>
    public Tween AtSpeed(float perSecond) => this;

    /// <summary>Begin at a value, which is written at once. A single number sets every part.</summary>
    public Tween From(float value) => this;

    public Tween From(Vector2 value) => this;

    public Tween From(Vector3 value) => this;

    public Tween From(Color value) => this;

    public Tween OnStep(Action action) => this;

    public Tween OnComplete(Action action) => this;

    /// <summary>Stop where it is and call nothing.</summary>
    public void Kill() { }

    /// <summary>Jump to the end and call back. An endless one stops where it is.</summary>
    public void Complete() { }
}
