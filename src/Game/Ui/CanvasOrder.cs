namespace Game;

/// <summary>Which canvas lies over which.</summary>
public static class CanvasOrder
{
    public const int Screens = 0;
    public const int LoadingPanel = 1000;

    /// <summary>What must be seen even while something is loaded.</summary>
    public const int AppDialogs = 2000;
}
