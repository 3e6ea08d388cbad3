using Engine;

namespace Game.Integration;

/// <summary>
/// Replaces the publisher's services when no host is configured.
/// Reads remote values from a file in the data folder and writes events to another.
/// </summary>
public sealed class LocalPublisherBackend
{
    public const string RemoteConfigFile = "remote_config.json";
    public const string EventFile = "events.log";

    private const int MaxEvents = 200;

    private readonly Queue<string> _events = new();
    private bool _changed;

    /// <summary>JSON payloads of the most recent events.</summary>
    public IReadOnlyCollection<string> Events => _events;

    /// <summary>Reads the default remote config shipped with the game.</summary>
    public static string? ReadLocalValues()
    {
        string path = Path.Combine(Host.Current.Options.ContentFolder, "tables", RemoteConfigFile);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    public OpenResponse Open() => new() { remote_config_json = Host.Current.Options.Store.Read(RemoteConfigFile) };

    public void Record(OmbreluxRequest request)
    {
        _events.Enqueue(request.data);
        _changed = true;
        if (_events.Count > MaxEvents)
        {
            _events.Dequeue();
        }
    }

    public void Save()
    {
        if (_changed)
        {
            Host.Current.Options.Store.Write(EventFile, string.Join('\n', _events));
            _changed = false;
        }
    }
}
