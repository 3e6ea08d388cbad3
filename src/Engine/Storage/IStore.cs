namespace Engine;

/// <summary>Small files that the game keeps, by name. A write is whole or it did not happen.</summary>
public interface IStore
{
    /// <summary>The file's text, or null if there is none.</summary>
    string? Read(string name);

    /// <summary>The text that the last write but one left, in case the newest is no good.</summary>
    string? ReadPrevious(string name);

    /// <summary>Returns at once; a moment later the text is safe. The newest text wins.</summary>
    void Write(string name, string text);

    /// <summary>The same for a long text, which another thread may put together.</summary>
    void Write(string name, Func<string> text) => Write(name, text());

    void Delete(string name);

    /// <summary>The newest text is no good: keep it out of the way, so that the next write doesn't cost the previous one.</summary>
    void SetAside(string name);

    /// <summary>Wait until everything written is safe.</summary>
    /// <returns>False if something can't be written.</returns>
    bool Finish();
}
