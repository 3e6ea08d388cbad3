/*
 * Drives child tweeners and callbacks from a single timeline, so that easing, looping or killing
 * the sequence affects them together. The building methods insert items in order of start time and
 * grow Duration. Apply then maps eased progress to a time, and Play seeks each item to it,
 * forwards or backwards. A change of loop index first finishes the old loop, then resets the
 * callbacks for the new one.
 */
using System.Numerics;

namespace Engine;

/// <summary>Plays a sequence's tweens and callbacks at their scheduled times.</summary>
internal sealed class SequenceTweener : Tweener
{
    private readonly List<Item> _items = new(8);
    private float _lastStart, _now;
    private int _loop;

    /// <summary>True while the sequence is being completed without callbacks.</summary>
    public bool SkipsCallbacks { get; set; }

    public void Set()
    {
        Ease = Ease.Linear;
        _lastStart = 0;
        _now = 0;
        _loop = 0;
        SkipsCallbacks = false;
    }

    public void Append(Tweener? tweener, Action? callback = null) => Insert(Duration, tweener, callback);

    public void Join(Tweener tweener) => Insert(_lastStart, tweener, null);

    public void Insert(float at, Tweener? tweener, Action? callback)
    {
        // A negative loop count would make the length computed below negative, so it is replaced
        // before use.
        if (tweener is { Loops: < 0 })
        {
            Log.Write($"A tween of {tweener.Target} loops infinitely; in a sequence it plays only once.");
            tweener.Loops = 1;
        }

        _lastStart = at;
        int index = _items.Count;
        while (index > 0 && _items[index - 1].Start > at)
        {
            index--;
        }

        _items.Insert(index, new Item(at, tweener, tweener?.Version ?? 0, callback));
        if (tweener != null)
        {
            // TweenRunner.Step skips tweeners with this flag, which leaves the sequence alone to
            // advance them; Tween also refuses later changes to their delay, loops or speed.
            tweener.IsInSequence = true;
            // Must run before Duration is read below, because a speed-based tween gets its
            // duration from its distance.
            tweener.ResolveDuration();
            Duration = MathF.Max(Duration, at + tweener.Delay + tweener.Duration * tweener.Loops);
        }
    }

    public void AppendInterval(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
    }

    public override void Clear()
    {
        base.Clear();
        _items.Clear();
    }

    protected override void ReadStart() { }

    protected override void WriteStart(Vector4 value) { }

    protected override float Distance() => 0;

    protected override void Write(float progress) { }

    protected override void OnKilled()
    {
        foreach (var item in _items)
        {
            item.LiveTweener?.Kill();
        }
    }

    protected override void Apply(float progress, int loopIndex)
    {
        if (loopIndex != _loop)
        {
            Play(IsBackwards ? 0 : Duration);
            _loop = loopIndex;
            BeginLoop();
        }

        // Eases may overshoot, so the time is clamped to the timeline: progress 1.1 plays at
        // Duration, -0.1 at 0.
        Play(progress == 1 ? Duration : Math.Clamp(progress, 0, 1) * Duration);
    }

    /// <summary>
    /// In yoyo mode the odd loops run backwards: 0 forwards, 1 backwards, 2 forwards.
    /// </summary>
    private bool IsBackwards => LoopMode == LoopMode.Yoyo && (_loop & 1) == 1;

    private void BeginLoop()
    {
        _now = IsBackwards ? Duration : 0;
        // The earliest item is restarted last. A backwards loop restarts no tweens, because it
        // seeks them back from where the forward loop left them.
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            _items[i] = _items[i] with { WasCalled = false };
            if (!IsBackwards)
            {
                _items[i].LiveTweener?.RestartForLoop(LoopMode);
            }
        }
    }

    /// <summary>Seeks all items to a time, in playback order.</summary>
    private void Play(float to)
    {
        bool forwards = to >= _now;
        _now = to;
        // A callback may kill the sequence, so IsAlive is checked before each item.
        for (int i = 0; i < _items.Count && IsAlive; i++)
        {
            Play(forwards ? i : _items.Count - 1 - i, to);
        }
    }

    private void Play(int index, float to)
    {
        var item = _items[index];
        if (item.Callback is { } callback)
        {
            // Fire once per loop, even if the ease crosses this time repeatedly.
            if (!item.WasCalled && (IsBackwards ? to <= item.Start : to >= item.Start))
            {
                // Marked before the call and also when callbacks are skipped, so the item counts
                // as done for this loop even if the action throws.
                _items[index] = item with { WasCalled = true };
                if (!SkipsCallbacks)
                {
                    callback();
                }
            }
        }
        else if (item.LiveTweener is { } tweener && (tweener.HasBegun || to >= item.Start))
        {
            tweener.Seek(to - item.Start);
        }
    }

    /// <summary>
    /// Version is captured on insertion. Tweeners are pooled, so the same object may later serve
    /// another tween; the comparison keeps the sequence from touching it then.
    /// </summary>
    private readonly record struct Item(float Start, Tweener? Tweener, int Version, Action? Callback, bool WasCalled = false)
    {
        /// <summary>Null if the tween was killed individually.</summary>
        public Tweener? LiveTweener => Tweener?.Version == Version ? Tweener : null;
    }
}
