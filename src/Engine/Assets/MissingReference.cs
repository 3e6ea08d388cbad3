/*
 * Walks the object graph of a table depth first and stops at the first required reference that is
 * null. In the private methods, null means nothing is missing, an empty string means the reference
 * itself is missing, and longer text is the path below it. Callers prepend their own field name or
 * index as the recursion unwinds.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds fields of a table that are null without being nullable or optional.</summary>
internal static class MissingReference
{
    /// <summary>By class, without those that can't refer to anything.</summary>
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = new();

    private static readonly ConcurrentDictionary<Type, bool> _holdsValues = new();

    /// <returns>The first one's path, such as "Kind.Drops[2].Name"; null if nothing is missing.</returns>
    public static string? Find(object table) => Find(table, new HashSet<object>(ReferenceEqualityComparer.Instance))?.TrimStart('.');

    private static string? Find(object target, HashSet<object> seen)
    {
        // An object that several fields share is walked once, by identity, which also ends any
        // cycle.
        if (!seen.Add(target))
        {
            return null;
        }

        return target is IEnumerable list ? FindInItems(list, seen) : FindInFields(target, seen);
    }

    private static string? FindInItems(IEnumerable list, HashSet<object> seen)
    {
        if (_holdsValues.GetOrAdd(list.GetType(), HoldsValues))
        {
            return null;
        }

        int index = 0;
        foreach (object? item in list)
        {
            // For Drops = [a, null] the second item gives "", so this returns "[1]" and the field
            // above makes it ".Drops[1]".
            if ((item == null ? "" : FindBehind(item, seen)) is { } path)
            {
                return $"[{index}]{path}";
            }

            index++;
        }

        return null;
    }

    private static string? FindInFields(object target, HashSet<object> seen)
    {
        foreach (var field in _fields.GetOrAdd(target.GetType(), GetReferences))
        {
            object? value = field.GetValue(target);
            if ((value == null ? IsRequired(field) ? "" : null : FindBehind(value, seen)) is { } path)
            {
                return $".{field.Name}{path}";
            }
        }

        return null;
    }

    private static string? FindBehind(object value, HashSet<object> seen) => IsChecked(value.GetType()) ? Find(value, seen) : null;

    /// <summary>
    /// An int[] or a list of vectors needs no walk. Dictionaries match too, their items being
    /// KeyValuePair structs.
    /// </summary>
    private static bool HoldsValues(Type list) =>
        list.GetInterfaces().Any(static type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEnumerable<>) && type.GetGenericArguments()[0].IsValueType);

    private static FieldInfo[] GetReferences(Type type) =>
        Array.FindAll(type.GetFields(BindingFlags.Instance | BindingFlags.Public), static field => !field.FieldType.IsValueType);

    /// <summary>
    /// A field compiled without nullable annotations reads as Unknown, which counts as required.
    /// </summary>
    private static bool IsRequired(FieldInfo field) =>
        !field.IsDefined(typeof(OptionalAttribute)) && new NullabilityInfoContext().Create(field).ReadState != NullabilityState.Nullable;

    /// <summary>
    /// Strings, assets and delegates are leaves: a null one is reported by its holder, but their
    /// insides are not searched.
    /// </summary>
    private static bool IsChecked(Type type) =>
        type.IsClass && type != typeof(string) && !ReferenceConverterFactory.IsAsset(type) && !typeof(Delegate).IsAssignableFrom(type);
}
