namespace Game.Tests.Data;

public enum HostileValue
{
    Zero,
    MinusOne,

    /// <summary>The largest int that is possible by default.</summary>
    Large,
    Maximum,
    Minimum,
    NaN,
    Fraction,
    Null,
    Empty,
    WrongType,
}
