using System.Reflection;

namespace Game.Ui;

/// <summary>The screen and popup classes of the game, found by their attributes once per process.</summary>
internal static class UICatalog
{
    private static readonly Type[] _types = typeof(UICatalog).Assembly.GetTypes();

    /// <summary>In drawing order.</summary>
    public static IReadOnlyList<(Type Class, UIScreenAttribute Attribute)> Screens { get; } =
    [
        .. Find<StateUIElement, UIScreenAttribute>()
            .OrderBy(static screen => screen.Attribute.Layer)
            .ThenBy(static screen => screen.Class.Name, StringComparer.Ordinal),
    ];

    public static IReadOnlyDictionary<PopupType, Type> Popups { get; } =
        Find<Popup, PopupAttribute>().ToDictionary(static popup => popup.Attribute.PopupType, static popup => popup.Class);

    /// <summary>Creates one instance of each class that implements an interface, in the order of their names.</summary>
    public static IEnumerable<T> CreateAll<T>() => _types
        .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
        .OrderBy(static type => type.Name, StringComparer.Ordinal)
        .Select(static type => (T)Activator.CreateInstance(type)!);

    private static IEnumerable<(Type Class, TAttribute Attribute)> Find<TBase, TAttribute>()
        where TAttribute : Attribute
    {
        foreach (var type in _types)
        {
            if (type.IsSubclassOf(typeof(TBase)) && type.GetCustomAttribute<TAttribute>() is { } attribute)
            {
                yield return (type, attribute);
            }
        }
    }
}
