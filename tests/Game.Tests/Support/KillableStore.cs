/*
 * Lets a test cut a game off from its store: members forward to _target, which starts as the inner
 * store and is swapped on Kill.
 */
using Engine;

namespace Game.Tests;

/// <summary>Forwards to another store until killed, then drops every change, as if the process had died.</summary>
internal sealed class KillableStore(IStore inner) : IStore
{
    private IStore _target = inner;

    public bool HasFailedWrites => _target.HasFailedWrites;

    /// <summary>
    /// The inner store keeps what it held at this moment. Later reads go to the new, empty store
    /// too, so surviving data must be read from the inner one.
    /// </summary>
    public void Kill() => _target = new MemoryStore();

    public string? Read(string name) => _target.Read(name);

    public string? ReadPrevious(string name) => _target.ReadPrevious(name);

    public void Write(string name, string text) => _target.Write(name, text);

    public void Write(string name, Func<string> text) => _target.Write(name, text);

    public void Delete(string name) => _target.Delete(name);

    public void Quarantine(string name) => _target.Quarantine(name);

    public bool Flush() => _target.Flush();

    public void RetryFailedWrites() => _target.RetryFailedWrites();
}
