/*
 * Apply finds the member named by the path, converts the JSON value to the member's type, then
 * replaces the current value or adds to it. Conversion and range errors are logged rather than
 * thrown, so one bad change does not stop the caller's loop. Only the object in memory changes;
 * the caller has to save it.
 */
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>Applies a gift's change to a saved field or property addressed by path.</summary>
internal static class SavedGamePatcher
{
    private const string Tag = "OMBRELUX-StorageManager";

    public static void Apply(object root, KV change)
    {
        try
        {
            Change(root, change);
        }
        catch (Exception exception)
            when (exception is JsonException or FormatException or OverflowException or ArgumentException or InvalidCastException)
        {
            OmbreluxLog.LogError(Tag, $"Failed to set {change.key} to {change.value}: {exception.Message}");
        }
    }

    private static void Change(object root, KV change)
    {
        if (Find(root, change.key) is not var (owner, member))
        {
            return;
        }

        var set = member.Set ?? throw new ArgumentException("it is read-only");
        object? current = member.Get(owner);
        // Converted before the operation is chosen, so a missing or null value is rejected for
        // "set" as well as "add".
        object value = (change.value == null ? null : new SavedGameReader().Read(change.value, member.Type)) ??
            throw new FormatException($"it must be a {member.Type.Name}");
        bool isNumber = current is int or float or double or decimal;
        // With a current value of 100 and a change of 50, "add" or no operation gives 150 and
        // "set" gives 50. For a string, no operation replaces the text, while "add" only logs an
        // error.
        switch (change.operation?.ToLowerInvariant())
        {
            case null or "" when !isNumber:
            case "set":
                set(owner, value);
                break;
            case null or "" or "add" when isNumber:
                // A sum that does not fit the member's type throws an OverflowException before the
                // setter runs, so the old value stays.
                decimal sum = Convert.ToDecimal(current) + Convert.ToDecimal(value);
                set(owner, Convert.ChangeType(sum, member.Type));
                break;
            case "add":
                OmbreluxLog.LogError(Tag, $"Cannot perform 'add' operation on non-numeric type for key: {change.key}");
                break;
            default:
                OmbreluxLog.LogError(Tag, $"Unknown operation: {change.operation} for key: {change.key}");
                break;
        }
    }

    /// <summary>Returns null if a path segment is missing or null.</summary>
    private static (object Owner, SavedMember Member)? Find(object root, string path)
    {
        object? owner = root;
        SavedMember? member = null;
        // For "a/b", the first pass keeps the root as owner and finds a; the second makes a's
        // value the owner and finds b. The last member's own value is not read, so it may be null.
        // Split returns at least one part, so member is set after the loop.
        foreach (string part in path.Split('/'))
        {
            owner = member == null ? owner : member.Get(owner);
            if (owner == null)
            {
                return null;
            }

            member = SavedMember.Find(owner.GetType(), part);
            if (member == null)
            {
                OmbreluxLog.LogError(Tag, $"Member '{part}' not found.");
                return null;
            }
        }

        return (owner, member!);
    }
}
