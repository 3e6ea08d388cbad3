using Game.Data;

namespace Game.Ui;

/// <summary>Adds a <see cref="PanelTabBase"/> to a <see cref="TabbedPanel"/>. The class needs a public parameterless constructor.</summary>
/// <param name="order">Position in the tab strip, from the left.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PanelTabAttribute(NavigationState panel, int order) : Attribute
{
    public NavigationState Panel { get; } = panel;

    public int Order { get; } = order;
}
