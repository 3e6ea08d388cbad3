namespace Game.Screens;

/// <summary>A button or label on the home screen; see <see cref="HomeWidgetAttribute"/>. An inactive widget takes no room.</summary>
public interface IHomeWidget
{
    /// <summary>Called once, when the menu is first shown.</summary>
    void Setup()
    {
    }

    /// <summary>Called whenever home gains focus: refresh, subscribe, and activate or deactivate the widget.</summary>
    void Init()
    {
    }

    /// <summary>Called once after each <see cref="Init"/>, while home may still be visible: unsubscribe, but don't hide.</summary>
    void Exit()
    {
    }
}
