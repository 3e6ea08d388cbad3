namespace Engine;

/// <summary>Tweens on one line of time. It ends with its owner. Empty handles and those of ended ones are harmless.</summary>
public readonly struct Sequence : IWaitable
{
    private readonly SequenceMotion? motion;
    private readonly int version;

    private Sequence(SequenceMotion? motion) => (this.motion, version) = (motion, motion?.Version ?? 0);

    public bool IsDone => Motion is null or { HasEnded: true };

    public Exception? Error => null;

    private SequenceMotion? Motion => motion?.Version == version ? motion : null;

    public static Sequence Of(SceneItem owner)
    {
        var motion = TweenRunner.Start<SequenceMotion>(owner, 0);
        motion?.Set();
        return new Sequence(motion);
    }

    /// <summary>Start when all that is there so far has ended.</summary>
    public Sequence Append(Tween tween)
    {
        if (Accept(tween) is { } live)
        {
            live.Append(tween.Motion);
        }

        return this;
    }

    /// <summary>Start together with the item appended last, after the tween's own delay.</summary>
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

    /// <summary>Bend the time of the whole. Linear unless set.</summary>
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

    /// <summary>Complete its tweens in order, then itself. Callbacks that have not come yet are skipped unless asked for.</summary>
    public void Complete(bool withCallbacks = false)
    {
        if (Motion is { } live)
        {
            live.SkipsCallbacks = !withCallbacks;
            live.Complete();
        }
    }

    /// <summary>The motion, if it can take the tween. Where the sequence has ended, the tween must not run off alone.</summary>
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
            Log.Write($"A tween of {added.Target} runs already; it can't join a sequence any more.");
            return null;
        }

        return Motion;
    }
}
