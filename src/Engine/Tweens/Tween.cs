using System.Numerics;

namespace Engine;

/// <summary>
/// A handle to a tween. The tween starts in the next tween update; until then it can be configured or added to a
/// <see cref="Sequence"/>. Default and stale handles are safe to use.
/// </summary>
public readonly struct Tween : IWaitable
{
    private readonly Tweener? _tweener;
    private readonly int _version;

    internal Tween(Tweener? tweener)
    {
        _tweener = tweener;
        _version = tweener?.Version ?? 0;
    }

    public bool IsDone => Tweener is null or { HasEnded: true };

    public Exception? Error => null;

    /// <summary>Null once the tween has ended.</summary>
    internal Tweener? Tweener => _tweener?.Version == _version ? _tweener : null;

    /// <summary>Tweens a value through a getter and a setter. Doesn't allocate if the lambdas are static.</summary>
    /// <typeparam name="TValue">float, <see cref="Vector2"/>, <see cref="Vector3"/> or <see cref="Color"/>.</typeparam>
    public static Tween To<TTarget, TValue>(
        TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, float seconds)
        where TTarget : class
    {
        var tweener = TweenRunner.Start<ValueTweener<TTarget, TValue>>(target, seconds);
        tweener?.Set(get, set, to);
        return new Tween(tweener);
    }

    /// <summary>Reserves capacity up front, to avoid allocations during gameplay.</summary>
    public static void SetCapacity(int tweens, int sequences) => Host.Current.Tweens.SetCapacity(tweens + sequences);

    /// <summary>Stops all tweens of a target and the sequences it owns.</summary>
    public static void KillAll(object target, bool complete = false) => Host.Current.Tweens.KillAll(target, complete);

    public Tween Ease(Ease ease)
    {
        if (Tweener is { } live)
        {
            live.Ease = ease;
        }

        return this;
    }

    /// <summary>Delays the start. The delay applies once, not per loop.</summary>
    public Tween Delay(float seconds)
    {
        if (GetIfConfigurable("delay") is { } live)
        {
            live.Delay = seconds;
        }

        return this;
    }

    /// <param name="times">-1 loops infinitely.</param>
    public Tween Loop(int times = -1, LoopMode mode = LoopMode.Restart)
    {
        if (GetIfConfigurable("loops") is { } live)
        {
            live.Loops = times;
            live.LoopMode = mode;
        }

        return this;
    }

    /// <summary>
    /// Makes the tween speed-based: duration = distance / speed. The distance is measured when the tween
    /// starts or is added to a sequence.
    /// </summary>
    public Tween AtSpeed(float perSecond)
    {
        if (GetIfConfigurable("speed") is { } live)
        {
            live.Speed = perSecond;
        }

        return this;
    }

    /// <summary>Sets the start value and applies it immediately. A single float sets every component.</summary>
    public Tween From(float value) => From(new Vector4(value), 1);

    public Tween From(Vector2 value) => From(new Vector4(value, 0, 0), 2);

    public Tween From(Vector3 value) => From(new Vector4(value, 0), 3);

    public Tween From(Color value) => From(new Vector4(value.R, value.G, value.B, value.A), 4);

    /// <summary>Sets a callback that runs after each change of the value.</summary>
    public Tween OnUpdate(Action action)
    {
        if (Tweener is { } live)
        {
            live.Stepped = action;
        }

        return this;
    }

    /// <summary>Sets the completion callback, replacing any previous one.</summary>
    public Tween OnComplete(Action action)
    {
        if (Tweener is { } live)
        {
            live.Completed = action;
        }

        return this;
    }

    /// <summary>Stops at the current value without calling callbacks.</summary>
    public void Kill() => Tweener?.Kill();

    /// <summary>Jumps to the end and calls the callbacks. An infinite loop just stops at its current value.</summary>
    public void Complete() => Tweener?.Complete();

    private Tween From(Vector4 value, int components)
    {
        Tweener?.StartFrom(value, components);
        return this;
    }

    /// <summary>The tweener, or null (with a log line) if its timing can no longer be changed.</summary>
    private Tweener? GetIfConfigurable(string setting)
    {
        if (Tweener is { HasBegun: true } or { IsInSequence: true })
        {
            Log.Write($"Cannot set the {setting} of a tween of {Tweener.Target}: it has already started or is in a sequence.");
            return null;
        }

        return Tweener;
    }
}
