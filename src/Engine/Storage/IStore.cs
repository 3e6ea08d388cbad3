namespace Engine;

/// <summary>Persistent storage for small named text files. Writes are atomic.</summary>
public interface IStore
{
    /// <summary>True from a failed write until that file has been written.</summary>
    bool HasFailedWrites => false;

    /// <summary>The file's content, or null if it doesn't exist.</summary>
    /// <exception cref="UserFacingException">The file exists but cannot be read. It will not be overwritten.</exception>
    string? Read(string name);

    /// <summary>The content before the last write, as a fallback if the latest is corrupt.</summary>
    /// <inheritdoc cref="Read" path="/exception"/>
    string? ReadPrevious(string name);

    /// <summary>Writes asynchronously. If several writes are pending, the last one wins.</summary>
    void Write(string name, string text);

    /// <summary>Writes asynchronously; the callback that produces the text may run on another thread.</summary>
    void Write(string name, Func<string> text) => Write(name, text());

    void Delete(string name);

    /// <summary>Moves a corrupt file aside, so that the next write doesn't replace the good backup with it.</summary>
    void Quarantine(string name);

    /// <summary>Blocks until all pending writes have finished.</summary>
    /// <returns>False if any write failed.</returns>
    bool Flush();

    /// <summary>Starts another attempt at the failed writes, without blocking.</summary>
    void RetryFailedWrites()
    {
    }
}
