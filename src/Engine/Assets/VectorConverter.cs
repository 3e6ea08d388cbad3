using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Vectors in tables: <c>[1, 2, 3]</c>, <c>{ "X": 1 }</c> with the rest 0, or one number for all parts.</summary>
public sealed class VectorConverter<T> : JsonConverter<T>
    where T : struct
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var vector = default(T);
        var parts = MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref vector, 1));
        switch (reader.TokenType)
        {
            case JsonTokenType.Number:
                parts.Fill(reader.GetSingle());
                return vector;
            case JsonTokenType.StartArray:
                for (int i = 0; i < parts.Length; i++)
                {
                    parts[i] = reader.Read() && reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : throw Fault(parts.Length);
                }

                return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? vector : throw Fault(parts.Length);
            case JsonTokenType.StartObject:
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    int part = "XYZW".IndexOf(reader.GetString()!, StringComparison.OrdinalIgnoreCase);
                    reader.Read();
                    parts[part >= 0 && part < parts.Length ? part : throw Fault(parts.Length)] = reader.GetSingle();
                }

                return vector;
            default:
                throw Fault(parts.Length);
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        var parts = MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref value, 1));
        writer.WriteStartObject();
        for (int i = 0; i < parts.Length; i++)
        {
            writer.WriteNumber("xyzw".AsSpan(i, 1), parts[i]);
        }

        writer.WriteEndObject();
    }

    private static JsonException Fault(int parts) => new($"{parts} numbers are expected");
}
