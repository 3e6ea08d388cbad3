using System.Reflection;

namespace Engine;

/// <summary>Static notifications would keep the listeners of an ended game: they are emptied with its host.</summary>
internal static class StaticNotifications
{
    public static void Empty(Assembly? assembly)
    {
        foreach (var type in assembly?.GetTypes() ?? [])
        {
            if (type.ContainsGenericParameters || type.Name.StartsWith("<>", StringComparison.Ordinal))
            {
                continue;
            }

            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            {
                if (!field.IsInitOnly && !field.IsLiteral && typeof(Delegate).IsAssignableFrom(field.FieldType))
                {
                    field.SetValue(null, null);
                }
            }
        }
    }
}
