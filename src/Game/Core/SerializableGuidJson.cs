/*
 * Converts keys between JSON strings and SerializableGuid, checking the form before the text is
 * converted.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>Tables write a key as its 32 hexadecimal digits.</summary>
internal sealed class SerializableGuidJson : JsonConverter<SerializableGuid>
{
    /// <summary>
    /// The parsed Guid is dropped, as it serves only as the check. Null, dashes or braces fail it
    /// and end in a JsonException.
    /// </summary>
    public override SerializableGuid Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        Guid.TryParseExact(reader.GetString(), "N", out _)
            ? SerializableGuid.FromHexString(reader.GetString()!)
            : throw new JsonException("a key has 32 hexadecimal digits");

    public override void Write(Utf8JsonWriter writer, SerializableGuid value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToHexString());
}
