using System.Reflection;

namespace Game.Core;

public static class ReflectionUtils
{
    /// <summary>Returns every class in the game assembly that derives from T.</summary>
    public static List<Type> FindSubClassesOf<T>() =>
        [.. typeof(ReflectionUtils).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(T))).OrderBy(type => type.MetadataToken)];

    /// <summary>Returns the value of a public or private instance field, or null if there is no such field.</summary>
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
