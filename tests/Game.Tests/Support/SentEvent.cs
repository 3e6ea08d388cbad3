using Game.Integration;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

/// <summary>An analytics event parsed from its request JSON.</summary>
internal sealed class SentEvent
{
    private readonly JObject _record;

    public SentEvent(string json)
    {
        _record = JObject.Parse(json);
        foreach (string type in (string[])["string", "int", "double"])
        {
            for (int slot = 1; slot <= Params.MaxValuesPerType && (string?)_record[$"key_{type}{slot}"] is { } key; slot++)
            {
                Keys.Add($"{key}:{(type == "string" ? "text" : type)}");
                Values[key] = _record[$"value_{type}{slot}"]!.ToString();
            }
        }
    }

    public string Name => (string)_record["type"]!;

    public JToken this[string field] => _record[field]!;

    /// <summary>"key:type" entries: strings first, then ints, then doubles, each in slot order.</summary>
    public List<string> Keys { get; } = [];

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>All events sent since the game started.</summary>
    public static List<SentEvent> All() =>
        [.. OmbreluxCore.Instance!.LocalBackend.Events.Where(static json => json.Contains("\"type\"")).Select(static json => new SentEvent(json))];

    public static SentEvent Last() => All()[^1];
}
