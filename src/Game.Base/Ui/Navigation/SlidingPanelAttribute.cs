namespace Game.Ui;

/// <summary>Adds a <see cref="SlidingPanelBase"/> to the main navigation. The class needs a public parameterless constructor.</summary>
/// <param name="order">Position in the bar, from the left.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SlidingPanelAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
