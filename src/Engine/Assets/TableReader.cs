using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Reads and caches table files, and checks that no required reference is missing.</summary>
internal sealed class TableReader
{
    /// <summary>Shared by all hosts: building the serializer's type metadata takes longer than reading every table.</summary>
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt field is an error
        Converters =
        {
            new JsonStringEnumConverter(), new ColorConverter(), new ReferenceConverterFactory(),
            new VectorConverter<Vector2>(), new VectorConverter<Vector3>(), new VectorConverter<Vector4>(),
        },
    };

    [ThreadStatic]
    private static TableReader? _current;

    private readonly string _folder;
    private readonly AssetStore? _assets;
    private readonly Lock _cacheLock = new();
    private readonly Dictionary<(Type Type, string File), object?> _cache = [];

    /// <param name="assets">If null, references to assets stay empty and nothing is checked.</param>
    public TableReader(string contentFolder, AssetStore? assets) => (_folder, _assets) = (contentFolder, assets);

    /// <summary>The reader that is parsing a file on this thread.</summary>
    public static TableReader Current => _current!;

    public T Get<T>(string file)
        where T : class, new() =>
        (T)Get(typeof(T), file);

    public bool IsLoaded(string file)
    {
        lock (_cacheLock)
        {
            return _cache.Keys.Any(key => key.File == file);
        }
    }

    public object Get(Type type, string file)
    {
        lock (_cacheLock)
        {
            if (_cache.TryGetValue((type, file), out object? cached))
            {
                return cached ?? throw new InvalidDataException($"tables/{file}.json has a circular reference");
            }

            _cache[(type, file)] = null; // null marks a table in progress, to detect cycles
            try
            {
                return _cache[(type, file)] = Read(type, file);
            }
            catch
            {
                _cache.Remove((type, file));
                throw;
            }
        }
    }

    /// <summary>Reads a file outside the tables folder that uses the table format.</summary>
    public T Read<T>(string path) => (T)Read(path, typeof(T));

    public T Asset<T>(string name)
        where T : class =>
        _assets?.Get<T>(name)!;

    private object Read(string path, Type type)
    {
        var outer = _current;
        _current = this;
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllText(path), type, _options) ?? throw new InvalidDataException("the file is empty");
        }
        finally
        {
            _current = outer;
        }
    }

    private object Read(Type type, string file)
    {
        try
        {
            object table = Read(Path.Combine(_folder, "tables", file + ".json"), type);
            return _assets == null || MissingReference.Find(table) is not { } missing ? table : throw new InvalidDataException($"{missing} is missing");
        }
        catch (Exception problem) when (problem is JsonException or IOException or InvalidDataException)
        {
            // The serializer adds the JSON path to its own messages, but not to those of custom converters.
            string field = problem is JsonException { Path: { Length: > 1 } path } && !problem.Message.Contains(path) ? $"{path}: " : "";
            throw new InvalidDataException($"tables/{file}.json: {field}{problem.Message}", problem);
        }
    }

    private sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string text = reader.GetString() ?? "";
            return Color.TryParseHex(text, out var color) ? color : throw new JsonException($"'{text}' is not a colour of the form #RRGGBB");
        }

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
