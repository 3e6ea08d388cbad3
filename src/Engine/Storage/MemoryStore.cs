namespace Engine;

/// <summary>An in-memory store, for tests and for sessions that save nothing.</summary>
public sealed class MemoryStore : IStore
{
    private readonly Dictionary<string, (Lazy<string>? Text, Lazy<string>? Previous)> _files = [];

    public string? Read(string name) => Latest(name)?.Value;

    public string? ReadPrevious(string name) => _files.GetValueOrDefault(name).Previous?.Value;

    public void Write(string name, string text) => Write(name, () => text);

    /// <summary>The text is produced only if it is read, which most saves of a long headless session never are.</summary>
    public void Write(string name, Func<string> text) => _files[name] = (new(text), Latest(name));

    public void Delete(string name) => _files.Remove(name);

    public void Quarantine(string name) => _files[name] = (null, _files.GetValueOrDefault(name).Previous);

    public bool Flush() => true;

    private Lazy<string>? Latest(string name) => _files.TryGetValue(name, out var file) ? file.Text ?? file.Previous : null;
}
