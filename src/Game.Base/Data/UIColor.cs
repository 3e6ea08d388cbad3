namespace Game.Data;

/// <summary>The colour variants of buttons, cards and other UI sprites.</summary>
public enum UIColor
{
    Unset = 0,
    Grey = 1,
    Red = 2,
    Orange = 3,
    Green = 4,
    Blue = 5,
    Purple = 6,
}
