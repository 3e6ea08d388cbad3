namespace Engine;

/// <summary>A handle of running steps. An empty one is harmless.</summary>
public readonly struct Routine : IWaitable
{
    private readonly RoutineRun? run;

    internal Routine(RoutineRun run) => this.run = run;

    public bool IsDone => run is not { IsRunning: true };

    public Exception? Error => run?.ObserveError();

    public bool Paused
    {
        get => run is { Paused: true };
        set
        {
            if (run != null)
            {
                run.Paused = value;
            }
        }
    }

    /// <summary>End it where it is; its finally blocks run.</summary>
    public void Stop() => run?.Stop();

    internal void MarkObserved() => run?.ObserveError();
}
