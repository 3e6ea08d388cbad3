/*
 * Chooses the form by the JSON token: a string is read as hex digits, anything else as an object
 * of four numbers. Writing produces the object form.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>Writes a GUID as its four parts. Also reads the 32-digit hex form used in hand-written tables.</summary>
internal sealed class SerializableGuidConverter : JsonConverter<SerializableGuid>
{
    public override SerializableGuid Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.String)
        {
            var parts = JsonSerializer.Deserialize<Parts>(ref reader);
            return new(parts.Part1, parts.Part2, parts.Part3, parts.Part4);
        }

        string digits = reader.GetString()!;
        // Checked first because FromHexString returns Empty for a wrong length instead of failing.
        // The parsed Guid is discarded, since its parts would be ordered differently.
        return Guid.TryParseExact(digits, "N", out _)
            ? SerializableGuid.FromHexString(digits)
            : throw new JsonException("a GUID must have 32 hexadecimal digits");
    }

    public override void Write(Utf8JsonWriter writer, SerializableGuid value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new Parts(value.Part1, value.Part2, value.Part3, value.Part4));

    /// <summary>
    /// These property names are the JSON keys, so renaming one stops existing data from being read
    /// correctly.
    /// </summary>
    private readonly record struct Parts(uint Part1, uint Part2, uint Part3, uint Part4);
}
