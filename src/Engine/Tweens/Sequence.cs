namespace Engine;

/// <summary>Tweens on one line of time. It ends with its owner.</summary>
public readonly struct Sequence : IWaitable
{
    public bool IsDone => true;

    public Exception? Error => null;

    public static Sequence Of(SceneItem owner) => default;

    public Sequence Append(Tween tween) => this;

    /// <summary>Start together with the item appended last, after the tween's own delay.</summary>
    public Sequence Join(Tween tween) => this;

    public Sequence Insert(float at, Tween tween) => this;

    public Sequence Interval(float seconds) => this;

    public Sequence Callback(Action action) => this;

    /// <summary>Bend the time of the whole. Linear unless set.</summary>
    public Sequence Ease(Ease ease) => this;

    public Sequence Delay(float seconds) => this;

    public Sequence Loop(int times = -1, Repeat how = Repeat.Restart) => this;

    public Sequence OnStep(Action action) => this;

    public Sequence OnComplete(Action action) => this;

    public void Kill() { }

    /// <summary>Complete its tweens in order, then itself. Callbacks that have not come yet are skipped unless asked for.</summary>
    public void Complete(bool withCallbacks = false) { }
}
