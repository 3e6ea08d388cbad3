namespace Game;

/// <summary>The colours that buttons, cards and the other pieces come in.</summary>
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
