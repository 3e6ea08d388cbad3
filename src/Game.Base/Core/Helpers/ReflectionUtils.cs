using System.Reflection;

namespace Game.Core;

public static class ReflectionUtils
{
    private static readonly List<Assembly> _assemblies = [typeof(ReflectionUtils).Assembly];

    private static readonly Lazy<IReadOnlyList<Type>> _gameTypes = new(static () => _assemblies.Count > 1
        ? [.. _assemblies.SelectMany(static assembly => assembly.GetTypes())]
        : throw new InvalidOperationException("Call GameProgram.Register first."));

    public static IReadOnlyList<Type> GameTypes => _gameTypes.Value;

    /// <summary>Adds the classes of a project that stands above this one. Call it before the first game starts.</summary>
    public static void Register(Assembly assembly) => _assemblies.Add(assembly);

    /// <summary>Returns every class of the game that derives from T.</summary>
    public static List<Type> FindSubClassesOf<T>() => [.. GameTypes.Where(static type => type.IsSubclassOf(typeof(T)))];

    /// <summary>Returns every class and struct of the game that implements the interface T, in the order of their names.</summary>
    public static IEnumerable<Type> FindImplementationsOf<T>() => GameTypes
        .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
        .OrderBy(static type => type.Name, StringComparer.Ordinal);

    public static IEnumerable<(Type Type, TAttribute Attribute)> FindMarked<TAttribute>()
        where TAttribute : Attribute
    {
        foreach (var type in GameTypes)
        {
            if (type.GetCustomAttribute<TAttribute>(inherit: false) is { } attribute)
            {
                yield return (type, attribute);
            }
        }
    }

    /// <summary>Creates one instance of each class that implements the interface T, in the order of their names.</summary>
    public static List<T> CreateAll<T>() => [.. FindImplementationsOf<T>().Select(static type => (T)Activator.CreateInstance(type)!)];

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
