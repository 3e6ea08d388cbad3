namespace Game;

/// <summary>The six colours of buttons, cards and windows; also the rarities, from common to mythic.</summary>
public enum Tone
{
    Grey,
    Green,
    Blue,
    Purple,
    Orange,
    Red,
}
