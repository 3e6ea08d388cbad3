namespace Engine;

/// <summary>An element that can reject clicks on the buttons below it in the hierarchy.</summary>
public interface IClickFilter
{
    /// <summary>Called before the button raises <see cref="Button.Clicked"/>; false drops the click.</summary>
    bool AcceptClick(Button button);
}
