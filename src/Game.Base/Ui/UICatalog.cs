using System.Reflection;
using Engine;
using Game.Data;
using Game.Levels.Screens;

namespace Game.Ui;

/// <summary>The screen, popup, panel, tab and home widget classes of the game, found by their attributes once per process.</summary>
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

    public static IEnumerable<SlidingPanelBase> CreatePanels() =>
        Find<SlidingPanelBase, SlidingPanelAttribute>().OrderBy(static panel => panel.Attribute.Order).Select(static panel => Create<SlidingPanelBase>(panel.Class));

    public static IEnumerable<PanelTabBase> CreateTabs(NavigationState panel) => Find<PanelTabBase, PanelTabAttribute>()
        .Where(tab => tab.Attribute.Panel == panel).OrderBy(static tab => tab.Attribute.Order).Select(static tab => Create<PanelTabBase>(tab.Class));

    public static IEnumerable<(HomeArea Area, Element Widget)> CreateHomeWidgets() => Find<Element, HomeWidgetAttribute>()
        .OrderBy(static widget => widget.Attribute.Order).Select(static widget => (widget.Attribute.Area, Create<Element>(widget.Class)));

    private static T Create<T>(Type type) => (T)Activator.CreateInstance(type)!;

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
