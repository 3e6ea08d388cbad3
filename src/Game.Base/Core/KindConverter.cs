using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>Reads a table row as the subclass that its first property, <c>Kind</c>, names. The base class declares that field.</summary>
public sealed class KindConverter<T> : JsonConverter<T>
{
    private const string KindProperty = "Kind";

    private readonly Dictionary<string, Type> _kinds =
        ReflectionUtils.FindSubClassesOf<T>().Where(static type => !type.IsAbstract).ToDictionary(static type => type.Name);

    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var peek = reader; // peek with a copy, so deserialization still starts at the object's first token
        if (!peek.Read() || peek.TokenType != JsonTokenType.PropertyName || !peek.ValueTextEquals(KindProperty) || !peek.Read() ||
            !_kinds.TryGetValue(peek.GetString() ?? "", out var type))
        {
            throw new JsonException($"the first property must be {KindProperty}, one of {string.Join(", ", _kinds.Keys)}");
        }

        return (T)JsonSerializer.Deserialize(ref reader, type, options)!;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
}
