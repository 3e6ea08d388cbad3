namespace Engine;

/// <summary>A timeline of tweens and callbacks, killed when its owner is destroyed. Default and stale handles are safe to use.</summary>
public readonly struct Sequence : IWaitable
{
    private readonly SequenceTweener? _tweener;
    private readonly int _version;

    private Sequence(SequenceTweener? tweener)
    {
        _tweener = tweener;
        _version = tweener?.Version ?? 0;
    }

    public bool IsDone => Tweener is null or { HasEnded: true };

    public Exception? Error => null;

    private SequenceTweener? Tweener => _tweener?.Version == _version ? _tweener : null;

    public static Sequence Of(SceneItem owner)
    {
        var tweener = TweenRunner.Start<SequenceTweener>(owner, 0);
        tweener?.Set();
        return new Sequence(tweener);
    }

    /// <summary>Adds a tween at the current end of the sequence.</summary>
    public Sequence Append(Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Append(tween.Tweener);
        }

        return this;
    }

    /// <summary>Adds a tween that starts with the last added item, plus its own delay.</summary>
    public Sequence Join(Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Join(tween.Tweener!);
        }

        return this;
    }

    public Sequence Insert(float at, Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Insert(at, tween.Tweener, null);
        }

        return this;
    }

    public Sequence Interval(float seconds)
    {
        Tweener?.AppendInterval(seconds);
        return this;
    }

    public Sequence Callback(Action action)
    {
        Tweener?.Append(null, action);
        return this;
    }

    /// <summary>Eases the time of the whole sequence. The default is linear.</summary>
    public Sequence Ease(Ease ease)
    {
        if (Tweener is { } live)
        {
            live.Ease = ease;
        }

        return this;
    }

    public Sequence Delay(float seconds)
    {
        if (Tweener is { } live)
        {
            live.Delay = seconds;
        }

        return this;
    }

    public Sequence Loop(int times = -1, LoopMode mode = LoopMode.Restart)
    {
        if (Tweener is { } live)
        {
            live.Loops = times;
            live.LoopMode = mode;
        }

        return this;
    }

    public Sequence OnUpdate(Action action)
    {
        if (Tweener is { } live)
        {
            live.Stepped = action;
        }

        return this;
    }

    public Sequence OnComplete(Action action)
    {
        if (Tweener is { } live)
        {
            live.Completed = action;
        }

        return this;
    }

    /// <summary>Passes the sequence's target to the action, which can therefore be static and allocate nothing.</summary>
    public Sequence OnCompleteWithTarget(Action<object> action)
    {
        if (Tweener is { } live)
        {
            live.CompletedWithTarget = action;
        }

        return this;
    }

    public void Kill() => Tweener?.Kill();

    /// <summary>Completes the tweens in order, then the sequence. Pending <see cref="Callback"/> items run only if requested.</summary>
    public void Complete(bool withCallbacks = false)
    {
        if (Tweener is { } live)
        {
            live.SkipsCallbacks = !withCallbacks;
            live.Complete();
        }
    }

    /// <summary>The sequence's tweener, or null if the tween can't be added. If the sequence has ended, the tween is killed.</summary>
    private SequenceTweener? Accept(Tween tween)
    {
        if (tween.Tweener is not { } added)
        {
            return null;
        }

        if (Tweener == null)
        {
            added.Kill();
        }
        else if (added.HasBegun || added.IsInSequence)
        {
            Log.Write($"Cannot add a tween of {added.Target} to a sequence: it has already started or is in one.");
            return null;
        }

        return Tweener;
    }
}
