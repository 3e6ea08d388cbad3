using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data;

/// <summary>Rebuilds a saved game that cannot be read, so that one bad value costs only that value.</summary>
internal sealed class SavedGameSalvage
{
    private readonly RepairLog _log = new("the saved game");

    /// <summary>Keeps what is readable in the damaged document, and takes the rest from the good one.</summary>
    /// <param name="good">An older copy; may be empty.</param>
    public static void Restore(VaskDB game, string damaged, string good)
    {
        var document = Parse(damaged);
        var older = Parse(good);
        new SavedGameSalvage().RemoveUnreadable(document, older, typeof(VaskDB));
        foreach (var section in older.Properties())
        {
            if (document[section.Name] is not JObject { HasValues: true })
            {
                document[section.Name] = section.Value;
            }
        }

        SavedGameJson.Populate(game, document);
    }

    private static JObject Parse(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var document = JObject.Load(reader);
            return reader.Read() ? [] : document; // text after the end means that a stray brace closed the document early
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private static bool IsReadable(JToken value, Type type)
    {
        try
        {
            SavedGameJson.Read(value, type);
            return true;
        }
        catch (Exception) // a value of the wrong type can cause any exception type
        {
            return false;
        }
    }

    private static Type? TypeOfMember(Type owner, string name)
    {
        const BindingFlags Flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;
        return owner.GenericTypeArguments is [_, var dictionaryValue] ? dictionaryValue : owner.GetMember(name, Flags).FirstOrDefault() switch
        {
            FieldInfo field => field.FieldType,
            PropertyInfo { CanWrite: true } property => property.PropertyType,
            _ => null,
        };
    }

    /// <returns>True if the value is readable now.</returns>
    private bool RemoveUnreadable(JToken value, JToken? older, Type type)
    {
        if (IsReadable(value, type))
        {
            return true;
        }

        if (value is JObject members)
        {
            members.Properties().ToList().ForEach(member => SalvageMember(member, (older as JObject)?[member.Name], TypeOfMember(type, member.Name)));
        }
        else if (value is JArray entries && (type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault()) is { } entryType)
        {
            // Entries have no identity, so the older list cannot stand in for one of them.
            foreach (var entry in entries.Where(entry => !RemoveUnreadable(entry, null, entryType)).ToList())
            {
                _log.Report($"{entry.Path} was unreadable and is now removed");
                entry.Remove();
            }
        }

        return IsReadable(value, type);
    }

    private void SalvageMember(JProperty member, JToken? older, Type? type)
    {
        if (type == null || RemoveUnreadable(member.Value, older, type))
        {
            return;
        }

        _log.Report($"{member.Path} was unreadable and now has its {(older == null ? "default" : "previous")} value");
        if (older == null)
        {
            member.Remove();
        }
        else
        {
            member.Value = older;
        }
    }
}
