namespace Game;

/// <summary>The corner of the screen where currency labels stand.</summary>
public enum CurrencyLabelAlignment
{
    UpperLeft = 0,
    UpperRight = 1,
    LowerLeft = 2,
    LowerRight = 3,
}
