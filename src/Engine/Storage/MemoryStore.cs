namespace Engine;

/// <summary>An in-memory store, for tests and for sessions that save nothing.</summary>
public sealed class MemoryStore : IStore
{
    private readonly Dictionary<string, (string? Text, string? Previous)> _files = [];

    public string? Read(string name) => _files.TryGetValue(name, out var file) ? file.Text ?? file.Previous : null;

    public string? ReadPrevious(string name) => _files.TryGetValue(name, out var file) ? file.Previous : null;

    public void Write(string name, string text) => _files[name] = (text, Read(name));

    public void Delete(string name) => _files.Remove(name);

    public void Quarantine(string name) => _files[name] = (null, ReadPrevious(name));

    public bool Flush() => true;
}
