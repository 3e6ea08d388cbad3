namespace Engine;

/// <summary>Running steps, with those they wait for on top of them.</summary>
internal sealed class RoutineRun(Host host, SceneItem? owner, bool endsWhenOff)
{
    private readonly Stack<Level> levels = [];
    private Wait wait;
    private double goesOnAt;
    private long lastFrame = -1;
    private bool isAdvancing;

    public SceneItem? Owner { get; } = owner;

    public bool EndsWhenOff { get; } = endsWhenOff;

    public bool IsRunning { get; private set; } = true;

    public bool Paused { get; set; }

    public Exception? Error { get; private set; }

    public bool IsObserved { get; private set; }

    public WaitKind WaitsFor => wait.Kind;

    public Exception? ObserveError()
    {
        IsObserved = true;
        return Error;
    }

    public void Begin(IEnumerator<Wait> steps)
    {
        levels.Push(new Level(steps, null));
        Advance();
    }

    /// <summary>Go on if what it waits for has come. Asked at most once a frame.</summary>
    public void Continue()
    {
        if (!IsRunning || isAdvancing || lastFrame == host.FrameNumber)
        {
            return;
        }

        if (Paused)
        {
            goesOnAt += wait.Kind == WaitKind.RealSeconds ? host.Clock.RealDelta : host.Clock.Delta;
            return;
        }

        bool hasCome;
        try
        {
            hasCome = HasCome();
        }
        catch (Exception fault)
        {
            Fail(fault);
            hasCome = IsRunning;
        }

        if (hasCome)
        {
            Advance();
        }
    }

    /// <summary>Go on with a wait for a fixed step or the end of the frame, which come by themselves.</summary>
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
            DisposeAll(); // else the running step is left first
        }
    }

    private bool HasCome()
    {
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                return host.Clock.Game >= goesOnAt - 1e-6;
            case WaitKind.RealSeconds:
                return host.Clock.Real >= goesOnAt - 1e-6;
            case WaitKind.Until:
                return ((Func<bool>)wait.What!)();
            case WaitKind.Thing:
                return HasCome((IWaitable)wait.What!);
            case WaitKind.Frame:
                return true;
            default:
                return false;
        }
    }

    private bool HasCome(IWaitable thing)
    {
        if (!thing.IsDone)
        {
            return false;
        }

        if (thing.Error is { } error)
        {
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
        lastFrame = host.FrameNumber;
        isAdvancing = true;
        while (IsRunning && levels.TryPeek(out var level))
        {
            try
            {
                if (!level.Steps.MoveNext())
                {
                    levels.Pop().Steps.Dispose();
                    continue;
                }
            }
            catch (Exception fault)
            {
                Fail(fault);
                continue;
            }

            wait = level.Steps.Current;
            if (wait.Kind == WaitKind.Steps)
            {
                levels.Push(new Level((IEnumerator<Wait>)wait.What!, wait.OnError));
                continue;
            }

            Prepare();
            break;
        }

        isAdvancing = false;
        if (!IsRunning)
        {
            DisposeAll();
        }
        else if (levels.Count == 0)
        {
            IsRunning = false;
        }
    }

    private void Prepare()
    {
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                goesOnAt = host.Clock.Game + wait.Length;
                break;
            case WaitKind.RealSeconds:
                goesOnAt = host.Clock.Real + wait.Length;
                break;
            case WaitKind.Thing when wait.What is Routine other:
                other.MarkObserved();
                break;
        }
    }

    /// <summary>An error climbs to the nearest wait that hears errors, or ends the whole routine.</summary>
    private void Fail(Exception fault)
    {
        while (levels.TryPop(out var level))
        {
            Dispose(level);
            if (level.OnError != null)
            {
                try
                {
                    level.OnError(fault);
                    return;
                }
                catch (Exception next)
                {
                    fault = next;
                }
            }
        }

        Error = fault;
        IsRunning = false;
        host.Routines.RememberFault(this);
    }

    private void DisposeAll()
    {
        while (levels.TryPop(out var level))
        {
            Dispose(level);
        }
    }

    private void Dispose(in Level level)
    {
        try
        {
            level.Steps.Dispose();
        }
        catch (Exception fault)
        {
            host.Report(fault);
        }
    }

    private readonly record struct Level(IEnumerator<Wait> Steps, Action<Exception>? OnError);
}
