namespace Engine;

/// <summary>Something that a routine can wait for.</summary>
public interface IWaitable
{
    bool IsDone { get; }

    /// <summary>Why it failed, once it is done.</summary>
    Exception? Error { get; }
}
