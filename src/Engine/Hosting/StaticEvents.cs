using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Clears static delegate fields when a host is disposed, so that they don't keep the listeners of a finished game.</summary>
internal static class StaticEvents
{
    private static readonly ConcurrentDictionary<Assembly, List<FieldInfo>> _fieldCache = []; // cached because tests dispose thousands of hosts

    public static void Clear(Assembly? assembly)
    {
        foreach (var field in assembly == null ? [] : _fieldCache.GetOrAdd(assembly, Find))
        {
            field.SetValue(null, null);
        }
    }

    private static List<FieldInfo> Find(Assembly assembly)
    {
        var found = new List<FieldInfo>();
        foreach (var type in assembly.GetTypes())
        {
            if (type.ContainsGenericParameters || type.Name.StartsWith("<>", StringComparison.Ordinal))
            {
                continue;
            }

            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            {
                if (!field.IsInitOnly && !field.IsLiteral && typeof(Delegate).IsAssignableFrom(field.FieldType))
                {
                    found.Add(field);
                }
            }
        }

        return found;
    }
}
