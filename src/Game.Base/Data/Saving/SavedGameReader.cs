using System.Collections;
using System.Globalization;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data;

/// <summary>Reads the saved game's JSON. An unreadable value costs only itself: the older copy's stands in for it, or its default.</summary>
/// <param name="older">A copy without faults, looked for only when it is needed.</param>
internal sealed class SavedGameReader(Lazy<JObject>? older = null)
{
    /// <summary>Describes each value that could not be read.</summary>
    public List<string> Problems { get; } = [];

    public void ThrowIfIncomplete()
    {
        if (Problems.Count > 0)
        {
            throw new JsonSerializationException(Problems[0]);
        }
    }

    /// <summary>Members that the JSON lacks keep their values. Collections and objects are replaced, not merged.</summary>
    public void Fill(object target, JObject json)
    {
        foreach (var member in SavedMember.Of(target.GetType()))
        {
            if (member.Set != null && json.GetValue(member.Name, StringComparison.OrdinalIgnoreCase) is { } value && ReadOrReplace(value, member.Type) is { } content)
            {
                member.Set(target, content);
            }
        }
    }

    /// <summary>Returns null if the value cannot be read as this type.</summary>
    public object? Read(JToken json, Type type) => json switch
    {
        _ when type == typeof(JToken) => json,
        JObject map when type.IsAssignableTo(typeof(IDictionary)) => ReadDictionary(map, type),
        JArray list when type.IsAssignableTo(typeof(IList)) => ReadList(list, type),
        JObject record when !IsSingleValue(type) && !type.IsAssignableTo(typeof(IList)) => ReadObject(record, type),
        JValue { Value: not null } value => ReadValue(value.ToString(CultureInfo.InvariantCulture), type),
        _ => null,
    };

    private static bool IsSingleValue(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime);

    private static object? ReadValue(string text, Type type)
    {
        if (type.IsEnum)
        {
            return Enum.TryParse(type, text, out object? member) ? member : null;
        }

        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => text,
            TypeCode.DateTime => SavedDate.Parse(text),
            TypeCode.Boolean when bool.TryParse(text, out bool isTrue) => isTrue,
            TypeCode.Single => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : null,
            TypeCode.Double => double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number : null,
            _ when type.IsPrimitive => ReadWholeNumber(text, type), // also as a boolean
            _ => null,
        };
    }

    /// <summary>Rounds a fraction to the nearest even number.</summary>
    private static object? ReadWholeNumber(string text, Type type)
    {
        try
        {
            return Convert.ChangeType(decimal.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture), type);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            return null;
        }
    }

    private static object? ReadKey(string text, Type type) => type.IsEnum
        ? Enum.TryParse(type, text, out object? member) && Enum.IsDefined(type, member) ? member : null
        : ReadValue(text, type);

    private object ReadObject(JObject json, Type type)
    {
        object record = Activator.CreateInstance(type)!;
        Fill(record, json);
        return record;
    }

    private IDictionary ReadDictionary(JObject json, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var entry in json.Properties())
        {
            if (ReadKey(entry.Name, type.GenericTypeArguments[0]) is not { } key)
            {
                Log.Write($"Skipped unknown key {entry.Path} in the saved game.");
            }
            else if (ReadOrReplace(entry.Value, type.GenericTypeArguments[1]) is { } value)
            {
                map[key] = value;
            }
        }

        return map;
    }

    private IList ReadList(JArray json, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var entry in json.Where(static entry => entry.Type != JTokenType.Null))
        {
            if (Read(entry, type.GenericTypeArguments[0]) is { } value)
            {
                list.Add(value);
            }
            else
            {
                Problems.Add($"{entry.Path} was unreadable and is now removed");
            }
        }

        return list;
    }

    /// <returns>Null to keep the default.</returns>
    private object? ReadOrReplace(JToken json, Type type)
    {
        object? value = Read(json, type);
        if (value != null || (json.Type == JTokenType.Null && !type.IsValueType))
        {
            return value;
        }

        // The entries of a list have no identity, so the older list cannot stand in for one of them.
        var replacement = json.Path.Contains('[') ? null : older?.Value.SelectToken(json.Path);
        value = replacement == null ? null : Read(replacement, type);
        Problems.Add($"{json.Path} was unreadable and now has its {(value == null ? "default" : "previous")} value");
        return value;
    }
}
