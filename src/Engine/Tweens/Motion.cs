using System.Numerics;

namespace Engine;

/// <summary>
/// What goes on behind a <see cref="Tween"/> or a <see cref="Sequence"/>. Motions are used again and again;
/// the version tells old handles apart.
/// </summary>
internal abstract class Motion
{
    /// <summary>Times that differ by less are the same: sums of frames are never exact.</summary>
    private const float Tolerance = 1e-5f;

    private double time;
    private (float Part, int Loop) shown;

    /// <summary>Where it waits for its next use.</summary>
    public Stack<Motion> Home { get; set; } = null!;

    public int Version { get; private set; } = 1;

    public bool IsAlive { get; private set; }

    public object Target { get; private set; } = null!;

    public float Seconds { get; set; }

    public float Delay { get; set; }

    /// <summary>Below 0: for ever.</summary>
    public int Loops { get; set; }

    public Repeat Repeat { get; set; }

    public Ease Ease { get; set; }

    /// <summary>Where it counts, the length follows from this and the way.</summary>
    public float Speed { get; set; }

    public Action? Stepped { get; set; }

    public Action? Completed { get; set; }

    public bool HasBegun { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>A sequence moves it.</summary>
    public bool IsInSequence { get; set; }

    /// <summary>Ways that earlier loops of its sequence have gone already, where they add up.</summary>
    protected float Gone { get; private set; }

    /// <summary>How many numbers its value has.</summary>
    protected virtual int Parts => 3;

    public void Prepare(object target, float seconds)
    {
        (Target, Seconds, Delay, Loops, Repeat, Speed) = (target, seconds, 0, 1, default, 0);
        (Ease, Stepped, Completed) = (Ease.OutQuad, null, null);
        (IsAlive, HasBegun, HasEnded, IsInSequence) = (true, false, false, false);
        (time, shown, Gone) = (0, (float.NaN, 0), 0);
    }

    /// <summary>Let go of everything it knew.</summary>
    public virtual void Clear() => (Target, Stepped, Completed, Ease) = (null!, null, null, default);

    /// <summary>Go on by itself.</summary>
    public void Advance(float delta)
    {
        time += delta;
        Seek(time);
        if (HasEnded)
        {
            Kill();
        }
    }

    /// <summary>Be where it is so long after its start, delay included.</summary>
    public void Seek(double when)
    {
        if (!HasBegun)
        {
            if (when < Delay - Tolerance)
            {
                return;
            }

            Begin();
        }

        bool isOver = Find(when - Delay, out float part, out int loop);
        if (shown != (part, loop))
        {
            shown = (part, loop);
            Show(part, loop);
            if (IsAlive)
            {
                Stepped?.Invoke();
            }
        }

        if (isOver && !HasEnded && IsAlive)
        {
            HasEnded = true;
            Completed?.Invoke();
        }
    }

    public void Kill()
    {
        if (IsAlive)
        {
            IsAlive = false;
            Version++;
            Killed();
        }
    }

    public void Complete()
    {
        if (HasEnded)
        {
            return; // it is calling back just now
        }

        try
        {
            if (Loops >= 0)
            {
                Seek(double.PositiveInfinity);
            }
        }
        finally
        {
            Kill();
        }
    }

    /// <summary>Fix the length of one that goes at a speed.</summary>
    public void FixLength()
    {
        if (Speed > 0)
        {
            ReadStart();
            (Seconds, Speed) = (Way() / Speed, 0);
        }
    }

    /// <summary>Its sequence begins another loop.</summary>
    public void BeginAgain(Repeat how)
    {
        if (!HasBegun)
        {
            return;
        }

        HasEnded = false;
        if (how == Repeat.Incremental)
        {
            Find(double.PositiveInfinity, out float end, out int last);
            Gone += Repeat == Repeat.Incremental ? end + last : end;
            shown = (Ease.At(0), 0);
        }
        else if (how == Repeat.Restart)
        {
            Find(0, out float part, out int loop);
            shown = (part, loop);
            Show(part, loop);
        }
    }

    /// <summary>Begin at a value, which is written at once.</summary>
    public void StartFrom(Vector4 value, int parts)
    {
        if (parts != 1 && parts != Parts)
        {
            throw new ArgumentException($"A tween of {Parts} numbers can't begin at {parts}.");
        }

        WriteStart(value);
    }

    /// <summary>Take the value that is there as the start, unless one was given.</summary>
    protected abstract void ReadStart();

    protected abstract void WriteStart(Vector4 value);

    /// <summary>How far it is from start to end.</summary>
    protected abstract float Way();

    /// <summary>Write the value at a part of the way: 0 the start, 1 the end.</summary>
    protected abstract void Write(float part);

    protected virtual void Show(float part, int loop) => Write(part + Gone + (Repeat == Repeat.Incremental ? loop : 0));

    protected virtual void Killed() { }

    private void Begin()
    {
        FixLength();
        ReadStart();
        HasBegun = true;
    }

    /// <summary>The part of the way, and the loop, after so long; true when that is the end of all.</summary>
    private bool Find(double when, out float part, out int loop)
    {
        bool isOver = Seconds <= 0 || (Loops >= 0 && when >= (double)Seconds * Loops - Tolerance);
        double turns = isOver ? 0 : Math.Max(0, when / Seconds);
        loop = isOver ? Math.Max(Loops, 1) - 1 : (int)turns;
        float within = isOver ? 1 : (float)(turns - loop);
        part = Ease.At(Repeat == Repeat.Yoyo && (loop & 1) == 1 ? 1 - within : within);
        return isOver;
    }
}
