namespace Engine;

/// <summary>An asynchronous load that a coroutine can wait for.</summary>
public class LoadOperation : IWaitable
{
    public bool IsDone { get; private set; }

    public Exception? Error { get; private set; }

    internal void Finish(Exception? error = null)
    {
        Error = error;
        IsDone = true;
    }
}

/// <inheritdoc/>
public sealed class LoadOperation<T> : LoadOperation
    where T : class
{
    /// <summary>Null until the load has succeeded.</summary>
    public T? Asset { get; internal set; }
}
