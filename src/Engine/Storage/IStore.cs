namespace Engine;

/// <summary>Persistent storage for small named text files. Writes are atomic.</summary>
public interface IStore
{
    /// <summary>The file's content, or null if it doesn't exist.</summary>
    string? Read(string name);

    /// <summary>The content before the last write, as a fallback if the latest is corrupt.</summary>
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
}
