using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Reads table files and checks that nothing they must name is missing.</summary>
internal sealed class TableReader
{
    /// <summary>Shared by all hosts: what they know of the types takes longer to find out than all tables to read.</summary>
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt field is a mistake, not a wish
        Converters =
        {
            new JsonStringEnumConverter(), new ColorConverter(), new ReferenceConverterFactory(),
            new VectorConverter<Vector2>(), new VectorConverter<Vector3>(), new VectorConverter<Vector4>(),
        },
    };

    [ThreadStatic]
    private static TableReader? current;

    private readonly AssetStore assets;
    private readonly Lock reading = new();
    private readonly Dictionary<(Type Type, string File), object?> read = [];

    public TableReader(AssetStore assets) => this.assets = assets;

    /// <summary>The one whose file this thread is reading.</summary>
    public static TableReader Current => current!;

    public T Get<T>(string file)
        where T : class, new() =>
        (T)Get(typeof(T), file);

    public bool IsLoaded(string file)
    {
        lock (reading)
        {
            return read.Keys.Any(key => key.File == file);
        }
    }

    public object Get(Type type, string file)
    {
        lock (reading)
        {
            if (read.TryGetValue((type, file), out object? known))
            {
                return known ?? throw new InvalidDataException($"tables/{file}.json names itself, or others that do");
            }

            read[(type, file)] = null; // until it is there
            try
            {
                return read[(type, file)] = Read(type, file);
            }
            catch
            {
                read.Remove((type, file));
                throw;
            }
        }
    }

    /// <summary>A file elsewhere that is written like a table.</summary>
    public T Read<T>(string path) => (T)Read(path, typeof(T));

    public T Asset<T>(string name)
        where T : class =>
        assets.Get<T>(name);

    private object Read(string path, Type type)
    {
        var outer = current;
        current = this;
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllText(path), type, options) ?? throw new InvalidDataException("it is empty");
        }
        finally
        {
            current = outer;
        }
    }

    private object Read(Type type, string file)
    {
        try
        {
            object table = Read(Path.Combine(assets.Folder, "tables", file + ".json"), type);
            CheckReferences(table, "", []);
            return table;
        }
        catch (Exception problem) when (problem is JsonException or IOException or InvalidDataException)
        {
            // The serializer adds the JSON path to its own messages, but not to those of custom converters.
            string field = problem is JsonException { Path: { Length: > 1 } path } && !problem.Message.Contains(path) ? $"{path}: " : "";
            throw new InvalidDataException($"tables/{file}.json: {field}{problem.Message}", problem);
        }
    }

    /// <summary>Every reference that the class does not allow to be empty has to be given by the file.</summary>
    private static void CheckReferences(object thing, string path, HashSet<object> seen)
    {
        if (!seen.Add(thing))
        {
            return;
        }

        if (thing is IEnumerable list)
        {
            int index = 0;
            foreach (object? item in list)
            {
                CheckReference(item, $"{path}[{index++}]", mayBeEmpty: false, seen);
            }

            return;
        }

        var nullability = new NullabilityInfoContext();
        foreach (var field in thing.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            object? value = field.GetValue(thing);
            bool mayBeEmpty = value != null || field.IsDefined(typeof(OptionalAttribute)) ||
                nullability.Create(field).ReadState == NullabilityState.Nullable;
            CheckReference(value, path == "" ? field.Name : $"{path}.{field.Name}", mayBeEmpty, seen);
        }
    }

    private static void CheckReference(object? thing, string path, bool mayBeEmpty, HashSet<object> seen)
    {
        if (thing == null && !mayBeEmpty)
        {
            throw new InvalidDataException($"{path} is missing");
        }

        if (thing != null && IsChecked(thing.GetType()))
        {
            CheckReferences(thing, path, seen);
        }
    }

    private static bool IsChecked(Type type) =>
        type.IsClass && type != typeof(string) && !ReferenceConverterFactory.IsAsset(type) && !typeof(Delegate).IsAssignableFrom(type);

    private sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string text = reader.GetString() ?? "";
            return Color.TryHex(text, out var color) ? color : throw new JsonException($"'{text}' is no colour like #RRGGBB");
        }

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
