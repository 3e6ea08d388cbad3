namespace Engine;

/// <summary>Something that is being loaded.</summary>
public class Loading : IWaitable
{
    public bool IsDone { get; private set; }

    public Exception? Error { get; private set; }

    internal void Finish(Exception? error = null) => (Error, IsDone) = (error, true);
}

/// <inheritdoc/>
public sealed class Loading<T> : Loading
    where T : class
{
    /// <summary>What was loaded, null until then and after a failure.</summary>
    public T? Asset { get; internal set; }
}
