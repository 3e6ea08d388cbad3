namespace Game;

/// <summary>How the value of a stat is written.</summary>
public enum StatModifierType
{
    Percentage = 0,
    Constant = 1,
    Multiplier = 2,
    PlainText = 3,
}
