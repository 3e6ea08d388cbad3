/*
 * Reads a JSON object into a new dictionary while SavedGameJson fills or reads a document.
 * ReadJson walks the properties, ReadKey turns each name into a key, and the serializer reads the
 * value. Writing is left to others, so the keys here have to match the text that SavedGameWriter
 * makes of them.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>Reads maps entry by entry: one whose key this version doesn't know costs only itself.</summary>
internal sealed class SavedMapConverter : JsonConverter
{
    public override bool CanWrite => false;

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
            throw new JsonSerializationException($"A map is expected at {reader.Path}.");
        }

        // The map starts empty and existingValue is ignored, so entries that a new game begins
        // with don't survive beside the saved ones.
        var map = (IDictionary)Activator.CreateInstance(objectType)!;
        var types = objectType.GetGenericArguments();
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            string path = reader.Path;
            object? key = ReadKey((string)reader.Value!, types[0]);
            reader.Read();
            if (key == null)
            {
                Engine.Log.Write($"The saved game's {path} is unknown and left out.");
                // Skip moves past a whole nested object or array; without it the loop would take
                // the inner names for keys of this map.
                reader.Skip();
            }
            else if (serializer.Deserialize(reader, types[1]) is { } value)
            {
                // A null value is left out, and of two equal keys the later one wins.
                map[key] = value;
            }
        }

        return reader.TokenType == JsonToken.EndObject
            ? map
            : throw new JsonSerializationException($"The map at {reader.Path} has no end.");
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

        // Enum keys are saved by name, so renaming a member loses its entries. TryParse also
        // accepts numbers, and IsDefined then turns away one that no member has.
        return Enum.TryParse(type, text, out object? member) && Enum.IsDefined(type, member) ? member : null;
    }
}
