/*
 * Applies one change to an object by reflection. Find walks the path through public instance
 * fields, Read turns the JSON value into the field's type, and Change sets or adds it. Writing the
 * field is the last step, so a value that can't be converted leaves the object as it was; Apply
 * logs such a failure and goes on.
 */
using System.Reflection;
using Newtonsoft.Json;

namespace Game;

/// <summary>Changes a member of the saved game that a path names. Only what is saved can be reached.</summary>
internal static class SavedMember
{
    private const string Tag = "OMBRELUX-StorageManager";

    public static void Apply(object root, KV change)
    {
        try
        {
            Change(root, change);
        }
        catch (Exception problem) when (problem is JsonException or FormatException or OverflowException or ArgumentException or InvalidCastException)
        {
            OmbreluxLog.LogError(Tag, $"{change.key} can't become {change.value}: {problem.Message}");
        }
    }

    private static void Change(object root, KV change)
    {
        if (Find(root, change.key) is not var (owner, member))
        {
            return;
        }

        object? current = member.GetValue(owner);
        object? value = Read(change, member.FieldType);
        // Only these four types can be added to. A field of another type, such as long, is
        // replaced when no operation is named.
        bool isNumber = current is int or float or double or decimal;
        switch (change.operation?.ToLowerInvariant())
        {
            // The condition belongs to this label alone: "set" replaces numbers too.
            case null or "" when !isNumber:
            case "set":
                member.SetValue(owner, value);
                break;
            // Without an operation a number grows: 10 and a change of 5 give 15, where "set" gives
            // 5. A double beyond decimal's range overflows here and ends in Apply's log.
            case null or "" or "add" when isNumber:
                decimal sum = Convert.ToDecimal(current) + Convert.ToDecimal(value);
                member.SetValue(owner, Convert.ChangeType(sum, member.FieldType));
                break;
            case "add":
                OmbreluxLog.LogError(Tag, $"Cannot perform 'add' operation on non-numeric type for key: {change.key}");
                break;
            default:
                OmbreluxLog.LogError(Tag, $"Unknown operation: {change.operation} for key: {change.key}");
                break;
        }
    }

    /// <summary>Null when a part of the way is missing.</summary>
    private static (object Owner, FieldInfo Member)? Find(object root, string path)
    {
        object? owner = root;
        FieldInfo? member = null;
        foreach (string part in path.Split('/'))
        {
            // The first part is looked up on the root, each later one on the value of the field
            // before it.
            owner = member == null ? owner : member.GetValue(owner);
            if (owner == null)
            {
                return null;
            }

            member = owner.GetType().GetField(part, BindingFlags.Instance | BindingFlags.Public);
            if (member == null)
            {
                OmbreluxLog.LogError(Tag, $"Member '{part}' not found.");
                return null;
            }
        }

        return (owner, member!);
    }

    private static object Read(KV change, Type type)
    {
        object? value = type == typeof(int) && change.value is { } number
            ? Convert.ToInt32(number.ToObject<decimal>()) // halves go to the even number
            : SavedGameJson.Read(change.value, type);
        // A JSON null ends here, so a change can't clear a field.
        return value ?? throw new FormatException("it has no value");
    }
}
