/*
 * Holds remote settings as text and converts them when they are read. Init merges key and value
 * pairs into the shared State; the getters then go through Find, which notes the caller's built-in
 * value before it looks up the key. Missing, null or unparsable text gives the caller's default,
 * and numbers must also pass InRange. A getter sees only what Init has merged by then.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Remote config values, stored as strings by key. Fully loaded before the managers initialize.</summary>
public static class RemoteConfig
{
    private static readonly PerHost<State> _state = new(static () => new State());

    public static IReadOnlyDictionary<string, string?> Variables => _state.Value.Variables;

    /// <summary>The number, text or record that each key read so far would override.</summary>
    public static IReadOnlyDictionary<string, object> BuiltInValues => _state.Value.BuiltInValues;

    public static string GetTag() => _state.Value.Tag;

    public static void SetTag(string tag) => _state.Value.Tag = tag;

    public static bool IsFirstOpen() => _state.Value.IsFirstOpen;

    public static void SetFirstOpen(bool value) => _state.Value.IsFirstOpen = value;

    /// <summary>Merges JSON of the form {tag, data: {keys, values}}, overwriting existing keys. The tag may be missing.</summary>
    public static void Init(string jsonText)
    {
        try
        {
            using var document = JsonDocument.Parse(jsonText);
            var root = document.RootElement;
            // A missing or null tag keeps the current one. The tag is set before the data is read,
            // so it stays changed even if a later step fails.
            SetTag((root.TryGetProperty("tag", out var tag) ? tag.GetString() : null) ?? GetTag());
            var data = root.GetProperty("data");
            var keys = data.GetProperty("keys");
            var values = data.GetProperty("values");
            for (int i = 0; i < keys.GetArrayLength(); i++)
            {
                // Pairs are matched by index, and a repeated key takes its last value. If values
                // is shorter than keys, the indexer throws and the pairs already stored remain.
                _state.Value.Variables[keys[i].GetString() ?? ""] = values[i].GetString();
            }
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException)
        {
            Log.Write($"The remote config is corrupt; only the entries before the error were applied: {exception.Message}");
        }
    }

    public static void LogAll()
    {
        foreach (var (key, value) in Variables)
        {
            VaskLogger.Log($"{key}:{value}", LogCategoryType.Remote);
        }
    }

    /// <summary>
    /// An empty stored text is returned as it is; a missing key or a stored null gives def.
    /// </summary>
    public static string Get(string key, string def) => Find(key, def) ?? def;

    /// <summary>A value outside the range is logged and gives the default.</summary>
    public static int GetInt(string key, int def, int min = 0, int max = ValueRules.MaxInt) =>
        int.TryParse(Find(key, def), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? InRange(key, value, def, min, max) : def;

    public static bool GetBool(string key, bool def) => bool.TryParse(Find(key, def), out bool value) ? value : def;

    /// <inheritdoc cref="GetInt"/>
    public static float GetFloat(string key, float def, float min = 0, float max = float.MaxValue) =>
        float.TryParse(Find(key, def), NumberStyles.Any, CultureInfo.InvariantCulture, out float value) ? InRange(key, value, def, min, max) : def;

    internal static void NoteBuiltIn<T>(string key, T value)
        where T : notnull
    {
        // The first value noted for a key wins. BaseRemoteSO.Init relies on this: it notes its
        // record first, so its later Get call can't replace the record with the text "default".
        if (!BuiltInValues.ContainsKey(key))
        {
            _state.Value.BuiltInValues[key] = value;
        }
    }

    private static string? Find<T>(string key, T builtIn)
        where T : notnull
    {
        NoteBuiltIn(key, builtIn);
        return Variables.GetValueOrDefault(key);
    }

    private static T InRange<T>(string key, T value, T def, T min, T max)
        where T : INumber<T>
    {
        // The default passes even outside the limits: with def -1 and min 0, a remote -1 is
        // accepted but -2 is reported. NaN fails these comparisons, so it also gives def.
        if (value == def || (value >= min && value <= max))
        {
            return value;
        }

        new RepairLog($"the remote value {key}").Report($"{value} is impossible, so the built-in {def} stays");
        return def;
    }

    private sealed class State
    {
        public Dictionary<string, string?> Variables { get; } = [];

        public Dictionary<string, object> BuiltInValues { get; } = [];

        public string Tag { get; set; } = "NOT_TAGGED";

        public bool IsFirstOpen { get; set; }
    }
}
