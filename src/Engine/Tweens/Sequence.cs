namespace Engine;

/// <summary>A timeline of tweens and callbacks, killed when its owner is destroyed. Default and stale handles are safe to use.</summary>
public readonly struct Sequence : IWaitable
{
    private readonly SequenceMotion? tweener;
    private readonly int version;

    private Sequence(SequenceMotion? tweener) => (this.tweener, version) = (tweener, tweener?.Version ?? 0);

    public bool IsDone => Motion is null or { HasEnded: true };

    public Exception? Error => null;

    private SequenceMotion? Motion => tweener?.Version == version ? tweener : null;

    public static Sequence Of(SceneItem owner)
    {
        var tweener = TweenRunner.Start<SequenceMotion>(owner, 0);
        tweener?.Set();
        return new Sequence(tweener);
    }

    /// <summary>Adds a tween at the current end of the sequence.</summary>
    public Sequence Append(Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Append(tween.Motion);
        }

        return this;
    }

    /// <summary>Adds a tween that starts with the last added item, plus its own delay.</summary>
    public Sequence Join(Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Join(tween.Motion!);
        }

        return this;
    }

    public Sequence Insert(float at, Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Insert(at, tween.Motion, null);
        }

        return this;
    }

    public Sequence Interval(float seconds)
    {
        Motion?.AppendInterval(seconds);
        return this;
    }

    public Sequence Callback(Action action)
    {
        Motion?.Append(null, action);
        return this;
    }

    /// <summary>Eases the time of the whole sequence. The default is linear.</summary>
    public Sequence Ease(Ease ease)
    {
        if (Motion is { } live)
        {
            live.Ease = ease;
        }

        return this;
    }

    public Sequence Delay(float seconds)
    {
        if (Motion is { } live)
        {
            live.Delay = seconds;
        }

        return this;
    }

    public Sequence Loop(int times = -1, Repeat how = Repeat.Restart)
    {
        if (Motion is { } live)
        {
            (live.Loops, live.Repeat) = (times, how);
        }

        return this;
    }

    public Sequence OnStep(Action action)
    {
        if (Motion is { } live)
        {
            live.Stepped = action;
        }

        return this;
    }

    public Sequence OnComplete(Action action)
    {
        if (Motion is { } live)
        {
            live.Completed = action;
        }

        return this;
    }

    public void Kill() => Motion?.Kill();

    /// <summary>Completes the tweens in order, then the sequence. Pending <see cref="Callback"/> items run only if requested.</summary>
    public void Complete(bool withCallbacks = false)
    {
        if (Motion is { } live)
        {
            live.SkipsCallbacks = !withCallbacks;
            live.Complete();
        }
    }

    /// <summary>The sequence's tweener, or null if the tween can't be added. If the sequence has ended, the tween is killed.</summary>
    private SequenceMotion? Accept(Tween tween)
    {
        if (tween.Motion is not { } added)
        {
            return null;
        }

        if (Motion == null)
        {
            added.Kill();
        }
        else if (added.HasBegun || added.IsInSequence)
        {
            Log.Write($"Cannot add a tween of {added.Target} to a sequence: it has already started or is in one.");
            return null;
        }

        return Motion;
    }
}
