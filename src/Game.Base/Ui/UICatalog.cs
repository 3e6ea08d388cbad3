using System.Reflection;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>The screen, popup, panel, tab and home widget classes of the game, found by their attributes once per process.</summary>
internal static class UICatalog
{
    /// <summary>In drawing order.</summary>
    public static IReadOnlyList<(Type Class, UIScreenAttribute Attribute)> Screens { get; } =
    [
        .. Find<StateUIElement, UIScreenAttribute>()
            .OrderBy(static screen => screen.Attribute.Layer)
            .ThenBy(static screen => screen.Class.Name, StringComparer.Ordinal),
    ];

    public static IReadOnlyDictionary<PopupType, Type> Popups { get; } =
        Find<Popup, PopupAttribute>().ToDictionary(static popup => popup.Attribute.PopupType, static popup => popup.Class);

    public static IEnumerable<SlidingPanelBase> CreatePanels() =>
        CreateMarked<SlidingPanelBase, SlidingPanelAttribute>(static panel => panel.Order).Select(static panel => panel.Instance);

    public static IEnumerable<PanelTabBase> CreateTabs(NavigationState panel) => Find<PanelTabBase, PanelTabAttribute>()
        .Where(tab => tab.Attribute.Panel == panel).OrderBy(static tab => tab.Attribute.Order).Select(static tab => Create<PanelTabBase>(tab.Class));

    /// <summary>Creates one instance of each class that has an attribute.</summary>
    /// <param name="order">Sorts the classes before they are created.</param>
    public static IEnumerable<(T Instance, TAttribute Attribute)> CreateMarked<T, TAttribute>(Func<TAttribute, int> order)
        where TAttribute : Attribute =>
        Find<T, TAttribute>().OrderBy(entry => order(entry.Attribute)).Select(static entry => (Create<T>(entry.Class), entry.Attribute));

    private static T Create<T>(Type type) => (T)Activator.CreateInstance(type)!;

    private static IEnumerable<(Type Class, TAttribute Attribute)> Find<TBase, TAttribute>()
        where TAttribute : Attribute
    {
        foreach (var type in ReflectionUtils.GameTypes)
        {
            if (type.IsSubclassOf(typeof(TBase)) && type.GetCustomAttribute<TAttribute>() is { } attribute)
            {
                yield return (type, attribute);
            }
        }
    }
}
