/*
 * Keeps the coroutines in one list that Step polls and Reach signals by phase, while failed ones
 * collect in a second list until ReportFaults. Stopped coroutines stay listed until Step or
 * StopAll removes them.
 */
namespace Engine;

/// <summary>Runs a host's coroutines in the order they were started.</summary>
internal sealed class RoutineScheduler(Host host)
{
    private readonly List<RoutineRun> coroutines = [];
    private readonly List<RoutineRun> failed = [];

    public Routine Start(IEnumerator<Wait> steps, SceneItem? owner, bool endsWhenOff)
    {
        var coroutine = new RoutineRun(host, owner, endsWhenOff);
        if (owner != null)
        {
            owner.HasRoutines = true;
        }

        // Added before it begins, so that StopOwned can find it even during its first steps.
        coroutines.Add(coroutine);
        coroutine.Begin(steps);
        return new Routine(coroutine);
    }

    public void StopOwned(SceneItem owner, bool alsoWhileAlive)
    {
        // Indexed because finally blocks run by Stop may start coroutines, and a changed list
        // would break a foreach.
        for (int i = 0; i < coroutines.Count; i++)
        {
            if (coroutines[i].Owner == owner && (alsoWhileAlive || coroutines[i].EndsWhenOff))
            {
                coroutines[i].Stop();
            }
        }
    }

    public void Step()
    {
        // The end is fixed up front: coroutines started during this pass have already run to their
        // first wait.
        for (int i = 0, end = coroutines.Count; i < end; i++)
        {
            if (coroutines[i].WaitsFor is not (WaitKind.FixedStep or WaitKind.EndOfFrame))
            {
                coroutines[i].Continue();
            }
        }

        // Removed only after the pass, since removing earlier would shift the indexes.
        coroutines.RemoveAll(static coroutine => !coroutine.IsRunning);
    }

    /// <summary>Resumes the coroutines that wait for the given frame phase.</summary>
    public void Reach(WaitKind phase)
    {
        for (int i = 0, end = coroutines.Count; i < end; i++)
        {
            if (coroutines[i].WaitsFor == phase)
            {
                coroutines[i].ContinueNow();
            }
        }
    }

    /// <summary>
    /// Held back until ReportFaults, which gives a waiter time to observe the error.
    /// </summary>
    public void RememberFault(RoutineRun coroutine) => failed.Add(coroutine);

    /// <summary>Reports the errors that no waiter has observed by the end of the frame.</summary>
    public void ReportFaults()
    {
        for (int i = 0; i < failed.Count; i++)
        {
            if (!failed[i].IsObserved)
            {
                host.Report(failed[i].Error!);
            }
        }

        failed.Clear();
    }

    public void StopAll()
    {
        // Count is read again each time, so coroutines started by finally blocks are stopped too.
        for (int i = 0; i < coroutines.Count; i++)
        {
            coroutines[i].Stop();
        }

        coroutines.Clear();
    }
}
