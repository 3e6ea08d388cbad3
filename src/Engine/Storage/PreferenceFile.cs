using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The file behind <see cref="Preferences"/>: a flat JSON object of strings. The first entry is a checksum of the rest,
/// so that corruption falls back to the backup instead of silently starting a new game.
/// </summary>
internal sealed class PreferenceFile
{
    private const string FileName = "preferences.json";
    private const string ChecksumKey = "checksum";
    private const string ChecksumPrefix = "{\"" + ChecksumKey + "\":\"";
    private const int ChecksumLength = 16;

    private static readonly JsonSerializerOptions _options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly IStore _store;
    private readonly SortedDictionary<string, string> _values;
    private readonly Lazy<SortedDictionary<string, string>?> _previousValues;
    private bool _isDirty;

    /// <exception cref="UserFacingException">The file or its previous version cannot be read.</exception>
    public PreferenceFile(IStore store)
    {
        _store = store;
        string? newest = store.Read(FileName);
        string? previous = store.ReadPrevious(FileName); // read now, because the first write replaces it
        _previousValues = new(() => Parse(previous));
        _values = Parse(newest) ?? Recover(newest, previous);
        Flush();
    }

    /// <summary>True if there were files, but nothing in them could be read.</summary>
    public bool WasLost { get; private set; }

    public T Get<T>(string key, T fallback)
        where T : IParsable<T> => Get(_values, key, fallback);

    public T GetPrevious<T>(string key, T fallback)
        where T : IParsable<T> => _previousValues.Value is { } values ? Get(values, key, fallback) : fallback;

    public void Set<T>(string key, T value)
        where T : IParsable<T>
    {
        string text = value is IFormattable number ? number.ToString(null, CultureInfo.InvariantCulture) : value?.ToString() ?? "";
        if (!_values.TryGetValue(key, out string? old) || old != text)
        {
            _values[key] = text;
            _isDirty = true;
        }
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public void Delete(string key) => _isDirty |= _values.Remove(key);

    public void Flush()
    {
        if (_isDirty)
        {
            var snapshot = new Dictionary<string, string>(_values);
            _store.Write(FileName, () => Serialize(snapshot));
            _isDirty = false;
        }
    }

    private static T Get<T>(SortedDictionary<string, string> values, string key, T fallback)
        where T : IParsable<T> =>
        values.TryGetValue(key, out string? text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    private static string Serialize(Dictionary<string, string> values)
    {
        string rest = JsonSerializer.Serialize(values, _options)[1..];
        return $"{ChecksumPrefix}{ComputeChecksum(rest)}\"{(values.Count > 0 ? "," : "")}{rest}";
    }

    private static string ComputeChecksum(ReadOnlySpan<char> text)
    {
        byte[] bytes = new byte[Encoding.UTF8.GetMaxByteCount(text.Length)];
        int count = Encoding.UTF8.GetBytes(text, bytes);
        return Convert.ToHexString(SHA256.HashData(bytes.AsSpan(0, count)))[..ChecksumLength];
    }

    private static SortedDictionary<string, string>? Parse(string? text, bool verifiesChecksum = true)
    {
        if (text == null)
        {
            return null;
        }

        try
        {
            if (verifiesChecksum && text.StartsWith(ChecksumPrefix, StringComparison.Ordinal))
            {
                var rest = text.AsSpan(Math.Min(text.Length, ChecksumPrefix.Length + ChecksumLength + 1)).TrimStart(',');
                if (!text.AsSpan(ChecksumPrefix.Length).StartsWith(ComputeChecksum(rest)))
                {
                    throw new JsonException("Checksum mismatch.");
                }
            }

            using var document = JsonDocument.Parse(text); // the serializer would first need 30 ms to get ready
            var read = new SortedDictionary<string, string>(StringComparer.Ordinal);
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                read[entry.Name] = entry.Value.GetString()!;
            }

            if (read.Count == 0)
            {
                throw new JsonException("The file is empty."); // a written file has at least its checksum
            }

            read.Remove(ChecksumKey);
            return read;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Write($"{FileName} is damaged and was ignored: {exception.Message}");
            return null;
        }
    }

    /// <summary>Takes the previous file or, failing that, a file whose only fault is its checksum. Damaged files are kept.</summary>
    private SortedDictionary<string, string> Recover(string? newest, string? previous)
    {
        if (newest != null)
        {
            _store.Quarantine(FileName);
        }

        if (previous != null && _previousValues.Value == null)
        {
            _store.Write(FileName + ".last.damaged", previous);
        }

        var values = _previousValues.Value ?? Parse(newest, verifiesChecksum: false) ?? Parse(previous, verifiesChecksum: false);
        _isDirty = values != null && _previousValues.Value == null; // no intact file holds these values
        WasLost = values == null && (newest ?? previous) != null;
        return values ?? new(StringComparer.Ordinal);
    }
}
