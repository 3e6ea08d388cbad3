/*
 * Walks data objects by reflection and asks ValueRules which values are possible. RepairSaved
 * fixes values in place and descends through RepairContents into collections and nested objects.
 * RepairRemote walks a record beside its built-in counterpart and copies the built-in field over a
 * bad one, using FindImpossible to search inside lists. The rules of a field also apply to the
 * entries of its collection, so its FieldInfo is passed down with them.
 */
using System.Collections;
using System.Reflection;

namespace Game.Data;

/// <summary>Finds the impossible values in the public fields of saved and remote data, at any depth, and replaces them.</summary>
internal static class ValueRepair
{
    /// <summary>Numbers are clamped, which keeps the most progress. Other values return to their defaults or leave their collection.</summary>
    public static void RepairSaved(object data, RepairLog log, string path = "")
    {
        foreach (var field in FieldsOf(data))
        {
            object? value = field.GetValue(data);
            if (value != null && !ValueRules.IsPossible(value, field))
            {
                // Clamp gives null where there is no nearest number, as for NaN or an empty
                // NotEmpty list, and the field then takes its initial value. A -5 in an int field
                // that starts at 0 becomes 0.
                object? repaired = ValueRules.Clamp(value, field) ?? ValueRules.InitialValue(field);
                field.SetValue(data, repaired);
                log.Report($"{path}{field.Name} was {Describe(value)} and is now {Describe(repaired)}");
            }
            else if (IsContainer(value))
            {
                RepairContents(value!, field, log, path + field.Name);
            }
        }
    }

    /// <summary>An impossible value gives way to the built-in one. A list is replaced as a whole, because its entries belong together.</summary>
    public static void RepairRemote(object record, object builtIn, RepairLog log, string path = "")
    {
        foreach (var field in FieldsOf(record))
        {
            object? value = field.GetValue(record);
            object? fallback = field.GetValue(builtIn);
            // A nested object with a built-in counterpart is compared field by field. Without a
            // counterpart it goes to FindImpossible, and one problem found there turns the whole
            // object into null.
            if (IsContainer(value) && value is not ICollection && fallback != null)
            {
                RepairRemote(value!, fallback, log, $"{path}{field.Name}.");
            }
            else if (value != null && FindImpossible(value, field) is { } problem)
            {
                field.SetValue(record, fallback);
                log.Report($"{problem} is impossible, so the built-in {path}{field.Name} stays");
            }
        }
    }

    private static void RepairContents(object container, FieldInfo field, RepairLog log, string path)
    {
        if (container is IDictionary map)
        {
            // Loops over a copy of the keys, because entries may be replaced or removed on the
            // way.
            foreach (object key in map.Keys.Cast<object>().ToList())
            {
                RepairEntry(map[key], key, repaired => map[key] = repaired, () => map.Remove(key));
            }
        }
        else if (container is IList list)
        {
            // Runs backwards so that removing an entry doesn't shift those still to be visited.
            for (int i = list.Count - 1; i >= 0; i--)
            {
                RepairEntry(list[i], i, repaired => list[i] = repaired, () => RemoveAt(list, i));
            }
        }
        else
        {
            RepairSaved(container, log, path + ".");
        }

        void RepairEntry(object? entry, object key, Action<object> replace, Action remove)
        {
            if (IsContainer(entry))
            {
                RepairContents(entry!, field, log, $"{path}[{key}]");
            }
            else if (entry != null && !ValueRules.IsPossible(entry, field))
            {
                // Null means that no nearest number exists, so the entry is removed. With
                // ValidRange(1), a list of 0 and 5 becomes 1 and 5.
                object? repaired = ValueRules.Clamp(entry, field);
                (repaired == null ? remove : () => replace(repaired))();
                log.Report($"{path}[{key}] was {Describe(entry)} and is now {repaired ?? "removed"}");
            }
        }
    }

    private static void RemoveAt(IList list, int index)
    {
        if (list is Array array)
        {
            // An array has a fixed length and its RemoveAt throws, so the slot is reset to the
            // element type's default.
            Array.Clear(array, index, 1);
        }
        else
        {
            list.RemoveAt(index);
        }
    }

    private static string? FindImpossible(object value, FieldInfo field)
    {
        if (!ValueRules.IsPossible(value, field))
        {
            return $"{field.Name} = {Describe(value)}";
        }

        var problems = value switch
        {
            IList list => list.Cast<object?>().Select(entry => entry == null ? FindMissingEntry(field) : FindImpossible(entry, field)),
            _ when IsContainer(value) => FieldsOf(value).Select(inner => inner.GetValue(value) is { } member ? FindImpossible(member, inner) : null),
            _ => [],
        };
        // The queries are lazy, so the search ends at the first problem.
        return problems.FirstOrDefault(static problem => problem != null);
    }

    private static string? FindMissingEntry(FieldInfo field)
    {
        // The serializer doesn't enforce nullable annotations on list entries, so they are read
        // here: a null is accepted in a list of string? but not in a list of string.
        var list = new NullabilityInfoContext().Create(field);
        var entry = list.ElementType ?? list.GenericTypeArguments.FirstOrDefault();
        return entry?.ReadState == NullabilityState.Nullable ? null : $"a null in {field.Name}";
    }

    /// <summary>
    /// Strings and structs, such as dates and vectors, count as single values. Null gives false, so
    /// callers can use value! after this check.
    /// </summary>
    private static bool IsContainer(object? value) => value is not (null or string or ValueType);

    private static FieldInfo[] FieldsOf(object data) => data.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public);

    private static object Describe(object? value) => value switch
    {
        "" or ICollection { Count: 0 } => "empty",
        null or ICollection => "its default",
        _ => value,
    };
}
