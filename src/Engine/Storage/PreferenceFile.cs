using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The one file behind <see cref="Preferences"/>: a flat JSON object of texts. Its first entry is a sum of all that follows:
/// a bit that the disk lost would else become a new game.
/// </summary>
internal sealed class PreferenceFile
{
    private const string FileName = "preferences.json";
    private const string SumKey = "checksum";
    private const string SumStart = "{\"" + SumKey + "\":\"";
    private const int SumLength = 16;

    private static readonly JsonSerializerOptions options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly IStore store;
    private readonly SortedDictionary<string, string> values;
    private bool changed;

    public PreferenceFile(IStore store)
    {
        this.store = store;
        values = Read();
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
            var snapshot = new Dictionary<string, string>(values);
            store.Write(FileName, () => Compose(snapshot));
            changed = false;
        }
    }

    private static string Compose(Dictionary<string, string> values)
    {
        string rest = JsonSerializer.Serialize(values, options)[1..];
        return $"{SumStart}{SumOf(rest)}\"{(values.Count > 0 ? "," : "")}{rest}";
    }

    private static string SumOf(ReadOnlySpan<char> text)
    {
        byte[] bytes = new byte[Encoding.UTF8.GetMaxByteCount(text.Length)];
        int count = Encoding.UTF8.GetBytes(text, bytes);
        return Convert.ToHexString(SHA256.HashData(bytes.AsSpan(0, count)))[..SumLength];
    }

    private static SortedDictionary<string, string>? Parse(string text)
    {
        try
        {
            if (text.StartsWith(SumStart, StringComparison.Ordinal))
            {
                var rest = text.AsSpan(Math.Min(text.Length, SumStart.Length + SumLength + 1)).TrimStart(',');
                if (!text.AsSpan(SumStart.Length).StartsWith(SumOf(rest)))
                {
                    throw new JsonException("its checksum is wrong");
                }
            }

            var read = JsonSerializer.Deserialize<Dictionary<string, string>>(text);
            read?.Remove(SumKey);
            return read == null ? null : new(read, StringComparer.Ordinal);
        }
        catch (JsonException problem)
        {
            Log.Write($"{FileName} is damaged and not used: {problem.Message}");
            return null;
        }
    }

    private SortedDictionary<string, string> Read()
    {
        if (store.Read(FileName) is { } newest)
        {
            if (Parse(newest) is { } read)
            {
                return read;
            }

            store.SetAside(FileName);
        }

        return (store.ReadPrevious(FileName) is { } previous ? Parse(previous) : null) ?? new(StringComparer.Ordinal);
    }
}
