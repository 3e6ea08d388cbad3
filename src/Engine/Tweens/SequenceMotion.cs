/*
 * Keeps a list of motions and callbacks sorted by start time and seeks them all to one shared
 * time. Append, Join, Insert and AppendInterval build the list and extend Seconds. During
 * playback, Show converts progress to a time, closes the old loop and opens the next when the loop
 * index changes, and hands the time to Play, which visits the items in the direction of travel.
 * The fields now and loop carry the position from one Show to the next.
 */
namespace Engine;

/// <summary>Plays a sequence's tweens and callbacks at their scheduled times.</summary>
internal sealed class SequenceMotion : Motion
{
    private readonly List<Item> items = [];
    private float lastStart, now;
    private int loop;

    /// <summary>True while the sequence is being completed without callbacks.</summary>
    public bool SkipsCallbacks { get; set; }

    public void Set() => (Ease, lastStart, now, loop, SkipsCallbacks) = (Ease.Linear, 0, 0, 0, false);

    public void Append(Motion? tweener, Action? callback = null) => Insert(Seconds, tweener, callback);

    public void Join(Motion tweener) => Insert(lastStart, tweener, null);

    public void Insert(float at, Motion? tweener, Action? callback)
    {
        if (tweener is { Loops: < 0 })
        {
            Log.Write($"A tween of {tweener.Target} loops infinitely; in a sequence it plays only once.");
            tweener.Loops = 1;
        }

        lastStart = at;
        int index = items.Count;
        // Stops at the first item that starts no later than this one, so items with equal times
        // keep the order in which they were added.
        while (index > 0 && items[index - 1].Start > at)
        {
            index--;
        }

        items.Insert(index, new Item(at, tweener, tweener?.Version ?? 0, callback));
        if (tweener != null)
        {
            tweener.IsInSequence = true;
            tweener.FixLength();
            // The end counts the delay once and the length per loop: at 1, a delay of 0.5 and 3
            // loops of 2 seconds give 7.5.
            Seconds = MathF.Max(Seconds, at + tweener.Delay + tweener.Seconds * tweener.Loops);
        }
    }

    public void AppendInterval(float seconds)
    {
        // Taken before the interval is added, so a following Join starts with the interval and a
        // following Append after it: from 2 seconds, an interval of 1 gives 2 and 3.
        lastStart = Seconds;
        Seconds += seconds;
    }

    public override void Clear()
    {
        base.Clear();
        items.Clear();
    }

    protected override void ReadStart() { }

    protected override void WriteStart(System.Numerics.Vector4 value) { }

    protected override float Way() => 0;

    protected override void Write(float progress) { }

    protected override void Killed()
    {
        foreach (var item in items)
        {
            item.LiveTweener?.Kill();
        }
    }

    protected override void Show(float progress, int loopIndex)
    {
        if (loopIndex != loop)
        {
            // Finishes the old loop in its own direction, so its remaining items still run. This
            // must precede the change of loop, which IsBackwards reads.
            Play(IsBackwards ? 0 : Seconds);
            loop = loopIndex;
            BeginLoop();
        }

        Play(progress == 1 ? Seconds : Math.Clamp(progress, 0, 1) * Seconds);
    }

    private bool IsBackwards => Repeat == Repeat.Yoyo && (loop & 1) == 1;

    private void BeginLoop()
    {
        now = IsBackwards ? Seconds : 0;
        for (int i = items.Count - 1; i >= 0; i--)
        {
            items[i] = items[i] with { WasCalled = false };
            if (!IsBackwards)
            {
                items[i].LiveTweener?.BeginAgain(Repeat);
            }
        }
    }

    /// <summary>Seeks all items to a time, in playback order.</summary>
    private void Play(float to)
    {
        // An unchanged time counts as forwards.
        bool forwards = to >= now;
        now = to;
        for (int i = 0; i < items.Count && IsAlive; i++)
        {
            Play(forwards ? i : items.Count - 1 - i, to);
        }
    }

    private void Play(int index, float to)
    {
        var item = items[index];
        if (item.Callback is { } callback)
        {
            // Fire once per loop, even if the ease crosses this time repeatedly.
            if (!item.WasCalled && (IsBackwards ? to <= item.Start : to >= item.Start))
            {
                items[index] = item with { WasCalled = true };
                if (!SkipsCallbacks)
                {
                    callback();
                }
            }
        }
        else if (item.LiveTweener is { } tweener && (tweener.HasBegun || to >= item.Start))
        {
            // A motion that has begun is sought even before its start, with a negative time: start
            // 2 and time 1.5 give -0.5. One that hasn't begun is left alone until its start.
            tweener.Seek(to - item.Start);
        }
    }

    private readonly record struct Item(float Start, Motion? Motion, int Version, Action? Callback, bool WasCalled = false)
    {
        /// <summary>Null if the tween was killed individually.</summary>
        public Motion? LiveTweener => Motion?.Version == Version ? Motion : null;
    }
}
