namespace Game;

/// <summary>Which canvas lies over which.</summary>
public static class CanvasOrder
{
    public const int Screens = 0;
    public const int Popups = 4;
    public const int Dialogs = 30;
    public const int FlyingCurrencies = 35;

    /// <summary>Short notes and tooltips.</summary>
    public const int Notifications = 40;

    /// <summary>Nothing of the game is touched while a video runs.</summary>
    public const int Advertisements = 500;
    public const int LoadingPanel = 1000;

    /// <summary>What must be seen even while something is loaded.</summary>
    public const int AppDialogs = 2000;
    public const int Debug = 9999;
}
