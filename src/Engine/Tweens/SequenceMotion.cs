namespace Engine;

/// <summary>Plays motions and callbacks at their times.</summary>
internal sealed class SequenceMotion : Motion
{
    private readonly List<Item> items = [];
    private float lastStart, now;
    private int loop;

    /// <summary>Set while it is completed without its callbacks.</summary>
    public bool SkipsCallbacks { get; set; }

    public void Set() => (Ease, lastStart, now, loop, SkipsCallbacks) = (Ease.Linear, 0, 0, 0, false);

    public void Append(Motion? motion, Action? callback = null) => Insert(Seconds, motion, callback);

    public void Join(Motion motion) => Insert(lastStart, motion, null);

    public void Insert(float at, Motion? motion, Action? callback)
    {
        if (motion is { Loops: < 0 })
        {
            Log.Write($"A tween of {motion.Target} has no end; in a sequence it runs once.");
            motion.Loops = 1;
        }

        lastStart = at;
        int place = items.Count;
        while (place > 0 && items[place - 1].Start > at)
        {
            place--;
        }

        items.Insert(place, new Item(at, motion, motion?.Version ?? 0, callback));
        if (motion != null)
        {
            motion.IsInSequence = true;
            motion.FixLength();
            Seconds = MathF.Max(Seconds, at + motion.Delay + motion.Seconds * motion.Loops);
        }
    }

    public void AppendInterval(float seconds)
    {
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

    protected override void Write(float part) { }

    protected override void Killed()
    {
        foreach (var item in items)
        {
            item.Living?.Kill();
        }
    }

    protected override void Show(float part, int inLoop)
    {
        if (inLoop != loop)
        {
            Play(IsBackwards ? 0 : Seconds);
            loop = inLoop;
            BeginLoop();
        }

        Play(part == 1 ? Seconds : Math.Clamp(part, 0, 1) * Seconds);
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
                items[i].Living?.BeginAgain(Repeat);
            }
        }
    }

    /// <summary>Bring all items to a time, in the order in which they come on the way there.</summary>
    private void Play(float to)
    {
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
            // Once in each loop, though an ease may swing past it several times.
            if (!item.WasCalled && (IsBackwards ? to <= item.Start : to >= item.Start))
            {
                items[index] = item with { WasCalled = true };
                if (!SkipsCallbacks)
                {
                    callback();
                }
            }
        }
        else if (item.Living is { } motion && (motion.HasBegun || to >= item.Start))
        {
            motion.Seek(to - item.Start);
        }
    }

    private readonly record struct Item(float Start, Motion? Motion, int Version, Action? Callback, bool WasCalled = false)
    {
        /// <summary>The motion, unless it was killed alone.</summary>
        public Motion? Living => Motion?.Version == Version ? Motion : null;
    }
}
