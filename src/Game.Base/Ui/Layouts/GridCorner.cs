namespace Game.Ui;

/// <summary>The start corner of a grid, or a quadrant of the screen.</summary>
public enum GridCorner
{
    UpperLeft = 0,
    UpperRight = 1,
    LowerLeft = 2,
    LowerRight = 3,
}
