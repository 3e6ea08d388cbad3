namespace Engine;

/// <summary>An operation that a coroutine can wait for.</summary>
public interface IWaitable
{
    bool IsDone { get; }

    /// <summary>The exception if the operation failed; valid once it is done.</summary>
    Exception? Error { get; }
}
