using System.Numerics;

namespace Engine;

/// <summary>
/// A value on its way to another. It begins in the next tween step; until then it can be set up or put into a
/// <see cref="Sequence"/>. Handles of tweens that ended are harmless, and so are empty ones.
/// </summary>
public readonly struct Tween : IWaitable
{
    private readonly Motion? motion;
    private readonly int version;

    internal Tween(Motion? motion) => (this.motion, version) = (motion, motion?.Version ?? 0);

    public bool IsDone => Motion is null or { HasEnded: true };

    public Exception? Error => null;

    /// <summary>What it moves by, null once that has ended.</summary>
    internal Motion? Motion => motion?.Version == version ? motion : null;

    /// <summary>Move a value of a thing. With static lambdas nothing is allocated.</summary>
    /// <typeparam name="TValue">float, <see cref="Vector2"/>, <see cref="Vector3"/> or <see cref="Color"/>.</typeparam>
    public static Tween To<TTarget, TValue>(
        TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, float seconds)
        where TTarget : class
    {
        var motion = TweenRunner.Start<ValueMotion<TTarget, TValue>>(target, seconds);
        motion?.Set(get, set, to);
        return new Tween(motion);
    }

    /// <summary>Make room for so many at once, so that no frame of a run has to.</summary>
    public static void SetCapacity(int tweens, int sequences) => Host.Current.Tweens.SetCapacity(tweens + sequences);

    /// <summary>Stop all tweens of a thing, and the sequences it owns.</summary>
    public static void KillAll(object target, bool complete = false) => Host.Current.Tweens.KillAll(target, complete);

    public Tween Ease(Ease ease)
    {
        if (Motion is { } live)
        {
            live.Ease = ease;
        }

        return this;
    }

    /// <summary>Wait before it begins. The wait comes once, not in every loop.</summary>
    public Tween Delay(float seconds)
    {
        if (Open("delay") is { } live)
        {
            live.Delay = seconds;
        }

        return this;
    }

    /// <param name="times">-1: for ever.</param>
    public Tween Loop(int times = -1, Repeat how = Repeat.Restart)
    {
        if (Open("loops") is { } live)
        {
            (live.Loops, live.Repeat) = (times, how);
        }

        return this;
    }

    /// <summary>
    /// Take as long as the way needs at this speed, instead of the given seconds. The way is measured when the tween
    /// begins, or is put into a sequence.
    /// </summary>
    public Tween AtSpeed(float perSecond)
    {
        if (Open("speed") is { } live)
        {
            live.Speed = perSecond;
        }

        return this;
    }

    /// <summary>Begin at a value, which is written at once. A single number sets every part.</summary>
    public Tween From(float value) => From(new Vector4(value), 1);

    public Tween From(Vector2 value) => From(new Vector4(value, 0, 0), 2);

    public Tween From(Vector3 value) => From(new Vector4(value, 0), 3);

    public Tween From(Color value) => From(new Vector4(value.R, value.G, value.B, value.A), 4);

    /// <summary>Called whenever it has moved.</summary>
    public Tween OnStep(Action action)
    {
        if (Motion is { } live)
        {
            live.Stepped = action;
        }

        return this;
    }

    /// <summary>Called when it comes to its end. A second one replaces the first.</summary>
    public Tween OnComplete(Action action)
    {
        if (Motion is { } live)
        {
            live.Completed = action;
        }

        return this;
    }

    /// <summary>Stop where it is and call nothing.</summary>
    public void Kill() => Motion?.Kill();

    /// <summary>Jump to the end and call back. An endless one stops where it is.</summary>
    public void Complete() => Motion?.Complete();

    private Tween From(Vector4 value, int parts)
    {
        Motion?.StartFrom(value, parts);
        return this;
    }

    /// <summary>The motion while its times may still be set.</summary>
    private Motion? Open(string what)
    {
        if (Motion is { HasBegun: true } or { IsInSequence: true })
        {
            Log.Write($"A tween of {Motion.Target} runs already; its {what} can't be set any more.");
            return null;
        }

        return Motion;
    }
}
