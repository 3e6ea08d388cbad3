namespace Engine;

/// <summary>All routines of a host, in the order they were started.</summary>
internal sealed class RoutineScheduler(Host host)
{
    private readonly List<RoutineRun> runs = [];
    private readonly List<RoutineRun> faults = [];

    public Routine Start(IEnumerator<Wait> steps, SceneItem? owner, bool endsWhenOff)
    {
        var run = new RoutineRun(host, owner, endsWhenOff);
        if (owner != null)
        {
            owner.HasRoutines = true;
        }

        runs.Add(run);
        run.Begin(steps);
        return new Routine(run);
    }

    public void StopOwned(SceneItem owner, bool alsoWhileAlive)
    {
        for (int i = 0; i < runs.Count; i++)
        {
            if (runs[i].Owner == owner && (alsoWhileAlive || runs[i].EndsWhenOff))
            {
                runs[i].Stop();
            }
        }
    }

    public void Step()
    {
        for (int i = 0, end = runs.Count; i < end; i++)
        {
            if (runs[i].WaitsFor is not (WaitKind.FixedStep or WaitKind.EndOfFrame))
            {
                runs[i].Continue();
            }
        }

        runs.RemoveAll(static run => !run.IsRunning);
    }

    /// <summary>Resume those that wait for this very moment of the frame.</summary>
    public void Reach(WaitKind moment)
    {
        for (int i = 0, end = runs.Count; i < end; i++)
        {
            if (runs[i].WaitsFor == moment)
            {
                runs[i].ContinueNow();
            }
        }
    }

    public void RememberFault(RoutineRun run) => faults.Add(run);

    /// <summary>Tell of those errors that nobody waited for until the frame's end.</summary>
    public void ReportFaults()
    {
        for (int i = 0; i < faults.Count; i++)
        {
            if (!faults[i].IsObserved)
            {
                host.Report(faults[i].Error!);
            }
        }

        faults.Clear();
    }

    public void StopAll()
    {
        for (int i = 0; i < runs.Count; i++)
        {
            runs[i].Stop();
        }

        runs.Clear();
    }
}
