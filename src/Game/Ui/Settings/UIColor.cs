namespace Game;

/// <summary>The colour of a piece, as data names it.</summary>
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
