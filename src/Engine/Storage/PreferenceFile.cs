using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>The one file behind <see cref="Preferences"/>: a flat JSON object of texts.</summary>
internal sealed class PreferenceFile
{
    private const string FileName = "preferences.json";

    private readonly IStore store;
    private readonly SortedDictionary<string, string> values;
    private bool changed;

    public PreferenceFile(IStore store)
    {
        this.store = store;
        values = Parse(store.Read(FileName)) ?? Parse(store.ReadPrevious(FileName)) ?? new(StringComparer.Ordinal);
    }

    public T Get<T>(string key, T fallback)
        where T : IParsable<T> =>
        values.TryGetValue(key, out string? text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void Set<T>(string key, T value)
        where T : IParsable<T>
    {
        string text = value is IFormattable number ? number.ToString(null, CultureInfo.InvariantCulture) : value?.ToString() ?? "";
        if (!values.TryGetValue(key, out string? old) || old != text)
        {
            values[key] = text;
            changed = true;
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => changed |= values.Remove(key);

    public void Flush()
    {
        if (changed)
        {
            store.Write(FileName, JsonSerializer.Serialize(values));
            changed = false;
        }
    }

    private static SortedDictionary<string, string>? Parse(string? text)
    {
        if (text == null)
        {
            return null;
        }

        try
        {
            var read = JsonSerializer.Deserialize<Dictionary<string, string>>(text);
            return read == null ? null : new(read, StringComparer.Ordinal);
        }
        catch (JsonException problem)
        {
            Log.Write($"{FileName} is damaged and not used: {problem.Message}");
            return null;
        }
    }
}
