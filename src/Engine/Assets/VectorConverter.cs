/*
 * Converts vectors to and from JSON by viewing the struct as a span of floats, so one
 * implementation serves Vector2, Vector3 and Vector4. T must consist of floats alone, since the
 * component count is its size divided by four bytes.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Reads a vector from <c>[1, 2, 3]</c>, from <c>{ "X": 1 }</c> (omitted components are 0) or from one number for all components.</summary>
public sealed class VectorConverter<T> : JsonConverter<T>
    where T : struct
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var vector = default(T);
        // A view of the local, not a copy: filling the span fills the vector.
        var components = MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref vector, 1));
        switch (reader.TokenType)
        {
            case JsonTokenType.Number:
                components.Fill(reader.GetSingle());
                return vector;
            case JsonTokenType.StartArray:
                for (int i = 0; i < components.Length; i++)
                {
                    // For a Vector3, [1, 2] fails here when the third read meets the end of the
                    // array, and [1, 2, 3, 4] fails at the check after the loop.
                    components[i] = reader.Read() && reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : throw FormatError(components.Length);
                }

                return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? vector : throw FormatError(components.Length);
            case JsonTokenType.StartObject:
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    // W gives 3, which is out of range for a Vector3 and is rejected like the -1
                    // of an unknown name. A repeated component overwrites the earlier one.
                    int component = "XYZW".IndexOf(reader.GetString()!, StringComparison.OrdinalIgnoreCase);
                    reader.Read();
                    components[component >= 0 && component < components.Length ? component : throw FormatError(components.Length)] = reader.GetSingle();
                }

                return vector;
            default:
                throw FormatError(components.Length);
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        var components = MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref value, 1));
        writer.WriteStartObject();
        for (int i = 0; i < components.Length; i++)
        {
            // Read ignores case, so these lower-case names can be read back.
            writer.WriteNumber("xyzw".AsSpan(i, 1), components[i]);
        }

        writer.WriteEndObject();
    }

    private static JsonException FormatError(int components) => new($"expected {components} numbers");
}
