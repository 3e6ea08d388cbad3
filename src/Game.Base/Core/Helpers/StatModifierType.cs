namespace Game.Core;

/// <summary>How a stat's value is formatted.</summary>
public enum StatModifierType
{
    Percentage = 0,
    Constant = 1,
    Multiplier = 2,
    PlainText = 3,
}
