/*
 * Keeps the started coroutines in one list and advances them at set points of a frame. Start runs
 * a coroutine up to its first wait at once; later, Step polls the waits for time, conditions and
 * operations, while ResumeAt wakes those that wait for a phase. An ended coroutine stays in the
 * list until Step sweeps it out and pools it for reuse, unless it failed. Failures gather through
 * RecordFailure until ReportUnobservedErrors.
 */
namespace Engine;

/// <summary>Runs a host's coroutines in the order they were started.</summary>
internal sealed class CoroutineScheduler(Host host)
{
    private const int Prewarmed = 128;

    private readonly List<CoroutineState> _coroutines = new(Prewarmed);
    private readonly List<CoroutineState> _failed = [];
    private readonly Stack<CoroutineState> _spare = new(Enumerable.Range(0, Prewarmed).Select(_ => new CoroutineState(host)));

    public Coroutine Start(IEnumerator<Wait> steps, SceneItem? owner, bool stopsOnDisable)
    {
        var coroutine = _spare.TryPop(out var spare) ? spare : new CoroutineState(host);
        if (owner != null)
        {
            owner.HasCoroutines = true;
        }

        // Added before Begin, which already runs the first steps: coroutines started by those
        // steps then come later in the list.
        _coroutines.Add(coroutine);
        coroutine.Begin(steps, owner, stopsOnDisable);
        return new Coroutine(coroutine);
    }

    public void StopOwned(SceneItem owner, bool includeWhileAlive)
    {
        // Indexed, because Stop can run finally blocks that start coroutines, and a foreach would
        // throw when the list grows.
        for (int i = 0; i < _coroutines.Count; i++)
        {
            if (_coroutines[i].Owner == owner && (includeWhileAlive || _coroutines[i].StopsOnDisable))
            {
                _coroutines[i].Stop();
            }
        }
    }

    public void Step()
    {
        // The count is taken once, so coroutines started during this pass are first polled in the
        // next one.
        for (int i = 0, end = _coroutines.Count; i < end; i++)
        {
            if (_coroutines[i].WaitsFor is not (WaitKind.FixedStep or WaitKind.EndOfFrame))
            {
                _coroutines[i].Tick();
            }
        }

        foreach (var coroutine in _coroutines)
        {
            if (!coroutine.IsRunning && coroutine.TryRecycle())
            {
                _spare.Push(coroutine);
            }
        }

        _coroutines.RemoveAll(static coroutine => !coroutine.IsRunning);
    }

    /// <summary>Resumes the coroutines that wait for the given frame phase.</summary>
    public void ResumeAt(WaitKind phase)
    {
        // Unlike Step, this has no limit per frame: each call resumes a coroutine that waits for
        // the phase again.
        for (int i = 0, end = _coroutines.Count; i < end; i++)
        {
            if (_coroutines[i].WaitsFor == phase)
            {
                _coroutines[i].Resume();
            }
        }
    }

    public void RecordFailure(CoroutineState coroutine) => _failed.Add(coroutine);

    /// <summary>Reports the errors that no waiter has observed by the end of the frame.</summary>
    public void ReportUnobservedErrors()
    {
        for (int i = 0; i < _failed.Count; i++)
        {
            if (!_failed[i].IsObserved)
            {
                host.ReportError(_failed[i].Error!);
            }
        }

        _failed.Clear();
    }

    public void StopAll()
    {
        for (int i = 0; i < _coroutines.Count; i++)
        {
            _coroutines[i].Stop();
        }

        _coroutines.Clear();
    }
}
