using System.Reflection;

namespace Game;

public static class ReflectionUtils
{
    /// <summary>Every class of the game that derives from T.</summary>
    public static List<Type> FindSubClassesOf<T>() =>
        [.. typeof(ReflectionUtils).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(T))).OrderBy(type => type.MetadataToken)];

    /// <summary>The value of a field, public or not; null when there is none of that name.</summary>
    public static object? GetFieldValue(object obj, string fieldName)
    {
        for (var type = obj.GetType(); type != null; type = type.BaseType)
        {
            if (type.GetField(fieldName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } field)
            {
                return field.GetValue(obj);
            }
        }

        return null;
    }
}
