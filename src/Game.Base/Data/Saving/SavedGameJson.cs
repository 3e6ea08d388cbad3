using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data;

/// <summary>
/// The JSON format of the saved game, fixed by the saves on devices and servers: the members of <see cref="SavedMember"/>
/// without whitespace, enums as numbers, dates as in <see cref="SavedDate"/>. The publisher's responses are read by the same rules.
/// </summary>
public static class SavedGameJson
{
    public static string Write(object root) => SavedGameWriter.Write(root);

    /// <summary>Fills an object. Members missing from the JSON keep their values.</summary>
    /// <exception cref="JsonException">The JSON is malformed, or has an unreadable value. All other values are set.</exception>
    public static void Populate(object root, string text)
    {
        var reader = new SavedGameReader();
        reader.Fill(root, ParseObject(text));
        reader.ThrowIfIncomplete();
    }

    /// <summary>Returns null for JSON null and for an empty text.</summary>
    /// <inheritdoc cref="Populate" path="/exception"/>
    public static T? Read<T>(string text)
        where T : class
    {
        if (text.Length == 0 || Parse(text) is not { Type: not JTokenType.Null } json)
        {
            return null;
        }

        var reader = new SavedGameReader();
        object? value = reader.Read(json, typeof(T));
        reader.ThrowIfIncomplete();
        return (T?)value ?? throw new JsonSerializationException($"The JSON is not a {typeof(T).Name}.");
    }

    /// <exception cref="JsonException">The JSON is malformed, or not an object.</exception>
    internal static JObject ParseObject(string text) => Parse(text) as JObject ?? throw new JsonReaderException("The JSON is not an object.");

    /// <summary>Returns the members that end before the first syntax error.</summary>
    internal static JObject ParseBeginning(string text)
    {
        var json = new JObject();
        using var reader = CreateReader(text);
        try
        {
            for (reader.Read(); reader.Read() && reader.TokenType == JsonToken.PropertyName;)
            {
                string name = (string)reader.Value!;
                reader.Read();
                json[name] = JToken.ReadFrom(reader);
            }
        }
        catch (JsonException)
        {
            // the end of what is readable
        }

        return json;
    }

    private static JToken Parse(string text)
    {
        using var reader = CreateReader(text);
        var json = JToken.Load(reader);
        return reader.Read() ? throw new JsonReaderException("The JSON continues after its end.") : json; // a stray brace closed it early
    }

    /// <summary>Strings that look like dates must stay strings.</summary>
    private static JsonTextReader CreateReader(string text) => new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
}
