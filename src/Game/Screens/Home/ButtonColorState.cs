namespace Game.Screens;

/// <summary>The appearance of an upgrade button. A button that looks disabled may still be clickable.</summary>
public enum ButtonColorState
{
    Disabled = 0,
    Enabled = 1,
}
