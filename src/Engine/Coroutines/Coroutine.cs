namespace Engine;

/// <summary>A handle to a coroutine. The default value is safe to use and counts as done.</summary>
public readonly struct Coroutine : IWaitable
{
    private readonly CoroutineState? _state;

    internal Coroutine(CoroutineState state) => _state = state;

    public bool IsDone => _state is not { IsRunning: true };

    public Exception? Error => _state?.ObserveError();

    public bool Paused
    {
        get => _state is { Paused: true };
        set
        {
            if (_state != null)
            {
                _state.Paused = value;
            }
        }
    }

    /// <summary>Stops the coroutine and runs its finally blocks.</summary>
    public void Stop() => _state?.Stop();

    internal void MarkObserved() => _state?.ObserveError();
}
