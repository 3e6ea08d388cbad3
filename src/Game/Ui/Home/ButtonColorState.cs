namespace Game;

/// <summary>How an upgrade button looks. One that looks disabled may still lead to the shop.</summary>
public enum ButtonColorState
{
    Disabled = 0,
    Enabled = 1,
}
