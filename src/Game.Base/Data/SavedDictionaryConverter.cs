/*
 * Fills a new dictionary from a JSON object, for reading only. ReadKey turns each property name
 * into a string, int or enum key; a name it can't convert is logged and its value skipped, so one
 * unknown entry does not fail the whole load.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>Reads dictionaries entry by entry, skipping keys that this version does not know.</summary>
internal sealed class SavedDictionaryConverter : JsonConverter
{
    public override bool CanWrite => false;

    /// <summary>
    /// Matches Dictionary itself, not classes derived from it or its interfaces.
    /// </summary>
    public override bool CanConvert(Type objectType) =>
        objectType.IsGenericType && objectType.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        if (reader.TokenType != JsonToken.StartObject)
        {
            throw new JsonSerializationException($"Expected a JSON object at {reader.Path}.");
        }

        var map = (IDictionary)Activator.CreateInstance(objectType)!;
        var types = objectType.GetGenericArguments();
        // Each pass must leave the reader on the last token of the value, so that the next Read
        // reaches a name or the closing brace.
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            string path = reader.Path;
            object? key = ReadKey((string)reader.Value!, types[0]);
            reader.Read();
            if (key == null)
            {
                Engine.Log.Write($"Skipped unknown key {path} in the saved game.");
                // Steps over a nested object or array; a plain value needs no skipping.
                reader.Skip();
            }
            else if (serializer.Deserialize(reader, types[1]) is { } value)
            {
                // Null values are left out, and the last of duplicate keys wins, where Add would
                // throw.
                map[key] = value;
            }
        }

        return reader.TokenType == JsonToken.EndObject
            ? map
            : throw new JsonSerializationException($"Unterminated JSON object at {reader.Path}.");
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();

    private static object? ReadKey(string text, Type type)
    {
        if (type == typeof(string))
        {
            return text;
        }

        if (type == typeof(int))
        {
            return int.TryParse(text, out int number) ? number : null;
        }

        // TryParse also accepts numbers, so IsDefined is needed to reject those without a member.
        return Enum.TryParse(type, text, out object? member) && Enum.IsDefined(type, member) ? member : null;
    }
}
