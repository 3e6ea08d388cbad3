namespace Engine;

/// <summary>An in-memory store, for tests and for sessions that save nothing.</summary>
public sealed class MemoryStore : IStore
{
    private readonly Dictionary<string, (string? Text, string? Previous)> files = [];

    public string? Read(string name) => files.TryGetValue(name, out var file) ? file.Text ?? file.Previous : null;

    public string? ReadPrevious(string name) => files.TryGetValue(name, out var file) ? file.Previous : null;

    public void Write(string name, string text) => files[name] = (text, Read(name));

    public void Delete(string name) => files.Remove(name);

    public void SetAside(string name) => files[name] = (null, ReadPrevious(name));

    public bool Finish() => true;
}
