namespace Engine;

/// <summary>A handle to a coroutine. The default value is safe to use and counts as done.</summary>
public readonly struct Routine : IWaitable
{
    private readonly RoutineRun? state;

    internal Routine(RoutineRun state) => this.state = state;

    public bool IsDone => state is not { IsRunning: true };

    public Exception? Error => state?.ObserveError();

    public bool Paused
    {
        get => state is { Paused: true };
        set
        {
            if (state != null)
            {
                state.Paused = value;
            }
        }
    }

    /// <summary>Stops the coroutine and runs its finally blocks.</summary>
    public void Stop() => state?.Stop();

    internal void MarkObserved() => state?.ObserveError();
}
