namespace Engine;

/// <summary>A handle to a coroutine. The default value is safe to use and counts as done.</summary>
public readonly struct Coroutine : IWaitable
{
    private readonly CoroutineState? _state;
    private readonly int _generation;

    internal Coroutine(CoroutineState state)
    {
        _state = state;
        _generation = state.Generation;
    }

    public bool IsDone => State is not { IsRunning: true };

    public Exception? Error => State?.ObserveError();

    private CoroutineState? State => _state?.Generation == _generation ? _state : null;

    /// <summary>Stops the coroutine and runs its finally blocks.</summary>
    public void Stop() => State?.Stop();

    internal void MarkObserved() => State?.ObserveError();
}
