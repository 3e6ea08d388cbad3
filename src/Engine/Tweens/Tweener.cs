using System.Numerics;

namespace Engine;

/// <summary>
/// The state behind a <see cref="Tween"/> or <see cref="Sequence"/> handle. Tweeners are pooled;
/// the version number invalidates stale handles.
/// </summary>
internal abstract class Tweener
{
    /// <summary>In seconds. Absorbs the rounding error of accumulated frame times.</summary>
    private const float Tolerance = 1e-5f;

    private double _time;
    private (float Progress, int Loop) _applied;

    /// <summary>The pool this tweener returns to when it ends.</summary>
    public Stack<Tweener> FreeList { get; set; } = null!;

    public int Version { get; private set; } = 1;

    public bool IsAlive { get; private set; }

    public object Target { get; private set; } = null!;

    public float Duration { get; set; }

    public float Delay { get; set; }

    /// <summary>Negative for an infinite loop.</summary>
    public int Loops { get; set; }

    public LoopMode LoopMode { get; set; }

    public Ease Ease { get; set; }

    /// <summary>For speed-based tweens: duration = distance / speed.</summary>
    public float Speed { get; set; }

    public Action? Stepped { get; set; }

    public Action? Completed { get; set; }

    public Action<object>? CompletedWithTarget { get; set; }

    public bool HasBegun { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>True if a sequence drives this tweener instead of the runner.</summary>
    public bool IsInSequence { get; set; }

    /// <summary>The progress accumulated by earlier loops of an incremental parent sequence.</summary>
    protected float LoopOffset { get; private set; }

    /// <summary>The number of floats in the tweened value.</summary>
    protected virtual int ComponentCount => 3;

    public void Prepare(object target, float seconds)
    {
        Target = target;
        Duration = seconds;
        Delay = 0;
        Loops = 1;
        LoopMode = default;
        Speed = 0;
        Ease = Ease.OutQuad;
        Stepped = null;
        Completed = null;
        CompletedWithTarget = null;
        IsAlive = true;
        HasBegun = false;
        HasEnded = false;
        IsInSequence = false;
        _time = 0;
        _applied = (float.NaN, 0);
        LoopOffset = 0;
    }

    /// <summary>Releases references before the tweener is pooled.</summary>
    public virtual void Clear()
    {
        Target = null!;
        Stepped = null;
        Completed = null;
        CompletedWithTarget = null;
        Ease = default;
    }

    /// <summary>Advances a tweener that is not part of a sequence.</summary>
    public void Advance(float delta)
    {
        _time += delta;
        Seek(_time);
        if (HasEnded)
        {
            Kill();
        }
    }

    /// <summary>Applies the state at a time since the start, including the delay.</summary>
    public void Seek(double elapsed)
    {
        if (!HasBegun)
        {
            if (elapsed < Delay - Tolerance)
            {
                return;
            }

            Begin();
        }

        bool isOver = Evaluate(elapsed - Delay, out float progress, out int loop);
        if (_applied != (progress, loop))
        {
            _applied = (progress, loop);
            Apply(progress, loop);
            if (IsAlive)
            {
                Stepped?.Invoke();
            }
        }

        if (isOver && !HasEnded && IsAlive)
        {
            HasEnded = true;
            CompletedWithTarget?.Invoke(Target);
            Completed?.Invoke();
        }
    }

    public void Kill()
    {
        if (IsAlive)
        {
            IsAlive = false;
            Version++;
            OnKilled();
        }
    }

    public void Complete()
    {
        if (HasEnded)
        {
            return; // called from within the completion callback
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

    /// <summary>Computes the duration of a speed-based tween.</summary>
    public void ResolveDuration()
    {
        if (Speed > 0)
        {
            ReadStart();
            Duration = Distance() / Speed;
            Speed = 0;
        }
    }

    /// <summary>Called when the parent sequence starts another loop.</summary>
    public void RestartForLoop(LoopMode mode)
    {
        if (!HasBegun)
        {
            return;
        }

        HasEnded = false;
        if (mode == LoopMode.Incremental)
        {
            Evaluate(double.PositiveInfinity, out float end, out int last);
            LoopOffset += LoopMode == LoopMode.Incremental ? end + last : end;
            _applied = (Ease.Evaluate(0), 0);
        }
        else if (mode == LoopMode.Restart)
        {
            Evaluate(0, out float progress, out int loop);
            _applied = (progress, loop);
            Apply(progress, loop);
        }
    }

    /// <summary>Sets an explicit start value and applies it immediately.</summary>
    public void StartFrom(Vector4 value, int components)
    {
        if (components != 1 && components != ComponentCount)
        {
            throw new ArgumentException($"The start value has {components} components, but the tweened value has {ComponentCount}.");
        }

        WriteStart(value);
    }

    /// <summary>Captures the target's current value as the start, unless an explicit start was set.</summary>
    protected abstract void ReadStart();

    protected abstract void WriteStart(Vector4 value);

    /// <summary>The distance from the start value to the end value.</summary>
    protected abstract float Distance();

    /// <summary>Writes the interpolated value: 0 is the start, 1 the end.</summary>
    protected abstract void Write(float progress);

    protected virtual void Apply(float progress, int loop) => Write(progress + LoopOffset + (LoopMode == LoopMode.Incremental ? loop : 0));

    protected virtual void OnKilled() { }

    private void Begin()
    {
        ResolveDuration();
        ReadStart();
        HasBegun = true;
    }

    /// <summary>Computes the eased progress and loop index at a time. Returns true once the last loop has ended.</summary>
    private bool Evaluate(double elapsed, out float progress, out int loop)
    {
        bool isOver = Duration <= 0 || (Loops >= 0 && elapsed >= (double)Duration * Loops - Tolerance);
        double cycles = isOver ? 0 : Math.Max(0, elapsed / Duration);
        loop = isOver ? Math.Max(Loops, 1) - 1 : (int)cycles;
        float loopTime = isOver ? 1 : (float)(cycles - loop);
        progress = Ease.Evaluate(LoopMode == LoopMode.Yoyo && (loop & 1) == 1 ? 1 - loopTime : loopTime);
        return isOver;
    }
}
