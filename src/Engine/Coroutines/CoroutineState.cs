/*
 * Drives nested enumerators as one coroutine. Begin and, once a wait is over, Tick or Resume call
 * Advance, which moves the top enumerator on until it yields a wait that takes time or the stack
 * is empty. Errors from steps, conditions and operations meet in Fail, which pops enumerators
 * until a handler accepts the error. Instances are reused: Begin, then an end by completion, Stop
 * or failure, then TryRecycle before the next Begin.
 */
namespace Engine;

/// <summary>A running coroutine: a stack of enumerators, with the innermost nested coroutine on top.</summary>
internal sealed class CoroutineState(Host host)
{
    private readonly Stack<StackEntry> _stack = new(capacity: 2);
    private Wait _wait;
    /// <summary>
    /// On the game or the real clock, depending on the kind of the current wait; the other kinds
    /// leave it stale.
    /// </summary>
    private double _resumeTime;
    private long _lastFrame = -1;
    /// <summary>
    /// Set while Advance runs the enumerators, whose code may call back into this object: they must
    /// not be re-entered, disposed or recycled in the meantime.
    /// </summary>
    private bool _isAdvancing;

    public SceneItem? Owner { get; private set; }

    public bool StopsOnDisable { get; private set; }

    public bool IsRunning { get; private set; }

    /// <summary>Counts the reuses, so that a handle can tell that its coroutine is over.</summary>
    public int Generation { get; private set; }

    public Exception? Error { get; private set; }

    public bool IsObserved { get; private set; }

    public WaitKind WaitsFor => _wait.Kind;

    public Exception? ObserveError()
    {
        IsObserved = true;
        return Error;
    }

    /// <summary>Prepares an ended coroutine for reuse. A failed one is refused, because its handles still report the error.</summary>
    public bool TryRecycle()
    {
        if (Error != null || _isAdvancing)
        {
            return false;
        }

        Generation++;
        Owner = null;
        // Releases the target and the error handler, which a pooled instance would otherwise keep
        // alive.
        _wait = default;
        IsObserved = false;
        return true;
    }

    public void Begin(IEnumerator<Wait> steps, SceneItem? owner, bool stopsOnDisable)
    {
        Owner = owner;
        StopsOnDisable = stopsOnDisable;
        IsRunning = true;
        // The outermost entry has no handler, so an error that gets this far ends the coroutine.
        _stack.Push(new StackEntry(steps, null));
        Advance();
    }

    /// <summary>Resumes the coroutine if its wait is over, at most once per frame.</summary>
    public void Tick()
    {
        // Advance stores the frame number, so a coroutine begun in frame 10 that yields Wait.Frame
        // is passed over by a Step in frame 10 and goes on in frame 11.
        if (!IsRunning || _isAdvancing || _lastFrame == host.FrameNumber)
        {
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
            // failed one continues at once.
            isWaitOver = IsRunning;
        }

        if (isWaitOver)
        {
            Advance();
        }
    }

    /// <summary>Resumes from a FixedStep or EndOfFrame wait, which the host signals directly.</summary>
    public void Resume()
    {
        if (IsRunning && !_isAdvancing)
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
        if (!_isAdvancing)
        {
            DisposeAll(); // otherwise Advance disposes once the running enumerator has yielded
        }
    }

    private bool IsWaitOver()
    {
        switch (_wait.Kind)
        {
            case WaitKind.Seconds:
                // The tolerance absorbs rounding: 0.1f is stored as about 0.1000000015, so a wait
                // begun at 0 would otherwise miss a clock that reads 0.1.
                return host.Clock.GameTime >= _resumeTime - 1e-6;
            case WaitKind.RealSeconds:
                return host.Clock.RealTime >= _resumeTime - 1e-6;
            case WaitKind.Until:
                return ((Func<bool>)_wait.Target!)();
            case WaitKind.Waitable:
                return IsWaitOver((IWaitable)_wait.Target!);
            case WaitKind.Frame:
                return true;
            default:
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
            // Without a handler on this wait, the waiting enumerator itself is unwound: its
            // finally blocks run, but its catch blocks do not see the error. With one, it
            // continues as after a success.
            if (_wait.OnError == null)
            {
                Fail(error);
                return IsRunning;
            }

            _wait.OnError(error);
        }

        return true;
    }

    private void Advance()
    {
        _lastFrame = host.FrameNumber;
        _isAdvancing = true;
        while (IsRunning && _stack.TryPeek(out var entry))
        {
            try
            {
                if (!entry.Steps.MoveNext())
                {
                    // The loop then continues the outer enumerator in the same frame, so the end
                    // of a nested coroutine costs no extra frame.
                    _stack.Pop().Steps.Dispose();
                    continue;
                }
            }
            catch (Exception exception)
            {
                Fail(exception);
                continue;
            }

            _wait = entry.Steps.Current;
            if (_wait.Kind == WaitKind.Nested)
            {
                // Pushed even if the coroutine was stopped during MoveNext, so that DisposeAll
                // reaches this enumerator too.
                _stack.Push(new StackEntry((IEnumerator<Wait>)_wait.Target!, _wait.OnError));
                continue;
            }

            BeginWait();
            break;
        }

        _isAdvancing = false;
        if (!IsRunning)
        {
            DisposeAll();
        }
        else if (_stack.Count == 0)
        {
            IsRunning = false;
        }
    }

    private void BeginWait()
    {
        switch (_wait.Kind)
        {
            case WaitKind.Seconds:
                _resumeTime = host.Clock.GameTime + _wait.Duration;
                break;
            case WaitKind.RealSeconds:
                _resumeTime = host.Clock.RealTime + _wait.Duration;
                break;
            case WaitKind.Waitable when _wait.Target is Coroutine other:
                // Marked when the wait begins, since from now on this coroutine receives the
                // other's error and the report at the end of the frame would repeat it.
                other.MarkObserved();
                break;
        }
    }

    /// <summary>Unwinds to the nearest wait with an error handler; without one, the whole coroutine fails.</summary>
    private void Fail(Exception exception)
    {
        // If A waits for B with a handler and B throws, B is popped and disposed, its handler
        // runs, and A stays on the stack to continue. If the handler throws, its exception
        // replaces the first and A is unwound as well.
        while (_stack.TryPop(out var entry))
        {
            Dispose(entry);
            if (entry.OnError != null)
            {
                try
                {
                    entry.OnError(exception);
                    return;
                }
                catch (Exception next)
                {
                    exception = next;
                }
            }
        }

        Error = exception;
        IsRunning = false;
        host.Coroutines.RecordFailure(this);
    }

    private void DisposeAll()
    {
        while (_stack.TryPop(out var entry))
        {
            Dispose(entry);
        }
    }

    private void Dispose(in StackEntry entry)
    {
        // Reported instead of thrown, so that the remaining enumerators are still disposed.
        try
        {
            entry.Steps.Dispose();
        }
        catch (Exception exception)
        {
            host.ReportError(exception);
        }
    }

    /// <summary>
    /// The handler comes from the outer enumerator's wait, but is stored with the nested enumerator
    /// whose errors it handles.
    /// </summary>
    private readonly record struct StackEntry(IEnumerator<Wait> Steps, Action<Exception>? OnError);
}
