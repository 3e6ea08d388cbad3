/*
 * Drives one coroutine from wait to wait. Begin runs the steps up to their first wait; after that
 * Continue polls timed, conditional and object waits, while ContinueNow resumes the frame phases.
 * Both lead to Advance, which runs the top enumerator, pushes nested steps and pops finished ones
 * until something has to wait. Errors go through Fail, which unwinds the same stack, and
 * isAdvancing keeps calls made by the steps themselves from re-entering or disposing a running
 * enumerator.
 */
namespace Engine;

/// <summary>A running coroutine: a stack of enumerators, with the innermost nested coroutine on top.</summary>
internal sealed class RoutineRun(Host host, SceneItem? owner, bool stopsOnDisable)
{
    private readonly Stack<StackEntry> stack = [];
    private Wait wait;
    /// <summary>
    /// In game or real time, depending on the kind of wait.
    /// </summary>
    private double resumeTime;
    private long lastFrame = -1;
    private bool isAdvancing;

    public SceneItem? Owner { get; } = owner;

    public bool EndsWhenOff { get; } = stopsOnDisable;

    public bool IsRunning { get; private set; } = true;

    public bool Paused { get; set; }

    public Exception? Error { get; private set; }

    public bool IsObserved { get; private set; }

    public WaitKind WaitsFor => wait.Kind;

    /// <summary>
    /// The mark stays, so a failure that comes after this call isn't reported by the scheduler
    /// either.
    /// </summary>
    public Exception? ObserveError()
    {
        IsObserved = true;
        return Error;
    }

    public void Begin(IEnumerator<Wait> steps)
    {
        stack.Push(new StackEntry(steps, null));
        Advance();
    }

    /// <summary>Resumes the coroutine if its wait is over, at most once per frame.</summary>
    public void Continue()
    {
        if (!IsRunning || isAdvancing || lastFrame == host.FrameNumber)
        {
            return;
        }

        if (Paused)
        {
            // Moves the deadline along with the clock, so a wait with 0.5 seconds left still has
            // 0.5 left after the pause.
            resumeTime += wait.Kind == WaitKind.RealSeconds ? host.Clock.RealDelta : host.Clock.Delta;
            return;
        }

        bool isWaitOver;
        try
        {
            isWaitOver = IsWaitOver();
        }
        catch (Exception exception)
        {
            Fail(exception);
            // Still running means that a handler took the error, so the enumerator below the
            // failed one goes on at once.
            isWaitOver = IsRunning;
        }

        if (isWaitOver)
        {
            Advance();
        }
    }

    /// <summary>Resumes from a FixedStep or EndOfFrame wait, which the host signals directly.</summary>
    public void ContinueNow()
    {
        if (IsRunning && !Paused && !isAdvancing)
        {
            Advance();
        }
    }

    public void Stop()
    {
        if (!IsRunning)
        {
            return;
        }

        IsRunning = false;
        if (!isAdvancing)
        {
            DisposeAll(); // otherwise Advance disposes once the running enumerator has yielded
        }
    }

    private bool IsWaitOver()
    {
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                // The tolerance keeps rounding in the clock from costing an extra frame.
                return host.Clock.Game >= resumeTime - 1e-6;
            case WaitKind.RealSeconds:
                return host.Clock.Real >= resumeTime - 1e-6;
            case WaitKind.Until:
                return ((Func<bool>)wait.What!)();
            case WaitKind.Thing:
                return IsWaitOver((IWaitable)wait.What!);
            case WaitKind.Frame:
                return true;
            default:
                // FixedStep and EndOfFrame never end by polling; they need ContinueNow.
                return false;
        }
    }

    private bool IsWaitOver(IWaitable waitable)
    {
        if (!waitable.IsDone)
        {
            return false;
        }

        if (waitable.Error is { } error)
        {
            // Without a handler on the wait, the error counts as thrown by the waiting steps, and
            // an outer handler may still take it.
            if (wait.OnError == null)
            {
                Fail(error);
                return IsRunning;
            }

            wait.OnError(error);
        }

        return true;
    }

    private void Advance()
    {
        // Also set by ContinueNow, so steps resumed in a frame phase that then wait for a frame
        // don't run again in the same frame.
        lastFrame = host.FrameNumber;
        isAdvancing = true;
        while (IsRunning && stack.TryPeek(out var entry))
        {
            try
            {
                if (!entry.Steps.MoveNext())
                {
                    // The enumerator below resumes in the same pass, so finished nested steps cost
                    // no extra frame.
                    stack.Pop().Steps.Dispose();
                    continue;
                }
            }
            catch (Exception exception)
            {
                Fail(exception);
                continue;
            }

            wait = entry.Steps.Current;
            if (wait.Kind == WaitKind.Steps)
            {
                stack.Push(new StackEntry((IEnumerator<Wait>)wait.What!, wait.OnError));
                continue;
            }

            BeginWait();
            break;
        }

        isAdvancing = false;
        // Catches a Stop made by the steps while they ran. After an unhandled failure the stack is
        // already empty.
        if (!IsRunning)
        {
            DisposeAll();
        }
        else if (stack.Count == 0)
        {
            IsRunning = false;
        }
    }

    private void BeginWait()
    {
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                // At game time 10, a wait of 2 seconds ends at 12.
                resumeTime = host.Clock.Game + wait.Length;
                break;
            case WaitKind.RealSeconds:
                resumeTime = host.Clock.Real + wait.Length;
                break;
            case WaitKind.Thing when wait.What is Routine other:
                // Claims the error when the wait begins, because the other routine may fail after
                // this one was polled, and the error would be reported at the end of the frame.
                other.MarkObserved();
                break;
        }
    }

    /// <summary>Unwinds to the nearest wait with an error handler; without one, the whole coroutine fails.</summary>
    private void Fail(Exception exception)
    {
        while (stack.TryPop(out var entry))
        {
            Dispose(entry);
            if (entry.OnError != null)
            {
                try
                {
                    // The failed steps are already popped, so the enumerator that yielded them is
                    // on top and can go on.
                    entry.OnError(exception);
                    return;
                }
                catch (Exception next)
                {
                    // An error thrown by a handler replaces the first one and moves on to the next
                    // handler outwards.
                    exception = next;
                }
            }
        }

        Error = exception;
        IsRunning = false;
        host.Routines.RememberFault(this);
    }

    private void DisposeAll()
    {
        while (stack.TryPop(out var entry))
        {
            Dispose(entry);
        }
    }

    private void Dispose(in StackEntry entry)
    {
        try
        {
            entry.Steps.Dispose();
        }
        catch (Exception exception)
        {
            // Reported rather than thrown, so that the remaining enumerators are still disposed.
            host.Report(exception);
        }
    }

    /// <summary>
    /// OnError comes from the wait that yielded these steps; it is null for the outermost ones.
    /// </summary>
    private readonly record struct StackEntry(IEnumerator<Wait> Steps, Action<Exception>? OnError);
}
