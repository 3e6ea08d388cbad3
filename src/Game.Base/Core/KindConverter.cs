using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>Reads a table row as the subclass that its first property, <c>Kind</c>, names. The base class declares that field.</summary>
public class KindConverter<T>(IReadOnlyDictionary<string, Type> kinds) : JsonConverter<T>
{
    private const string KindProperty = "Kind";

    /// <summary>Accepts the class name of every concrete subclass, so that a new kind needs no registration.</summary>
    public KindConverter()
        : this(ReflectionUtils.FindSubClassesOf<T>().Where(static type => !type.IsAbstract).ToDictionary(static type => type.Name))
    {
    }

    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var peek = reader; // peek with a copy, so deserialization still starts at the object's first token
        if (!peek.Read() || peek.TokenType != JsonTokenType.PropertyName || !peek.ValueTextEquals(KindProperty) || !peek.Read() ||
            !kinds.TryGetValue(peek.GetString() ?? "", out var type))
        {
            throw new JsonException($"the first property must be {KindProperty}, one of {string.Join(", ", kinds.Keys)}");
        }

        return (T)JsonSerializer.Deserialize(ref reader, type, options)!;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
}
