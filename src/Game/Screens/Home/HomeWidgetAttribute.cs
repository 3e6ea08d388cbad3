namespace Game.Screens;

/// <summary>Puts an element that implements <see cref="IHomeWidget"/> on the home screen. The class needs a public parameterless constructor.</summary>
/// <param name="order">Position in the area, from the top.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class HomeWidgetAttribute(HomeArea area, int order = 0) : Attribute
{
    public HomeArea Area { get; } = area;

    public int Order { get; } = order;
}
