namespace Game;

/// <summary>Where a grid begins, or a quarter of the screen.</summary>
public enum GridCorner
{
    UpperLeft = 0,
    UpperRight = 1,
    LowerLeft = 2,
    LowerRight = 3,
}
