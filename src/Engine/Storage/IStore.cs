namespace Engine;

/// <summary>Small files that the game keeps, by name. A write is whole or it did not happen.</summary>
public interface IStore
{
    /// <summary>The file's text, or null if there is none.</summary>
    string? Read(string name);

    /// <summary>The text that the last write but one left, in case the newest is no good.</summary>
    string? ReadPrevious(string name);

    void Write(string name, string text);

    void Delete(string name);
}
