namespace Game.Ui;

/// <summary>Sorting orders of the canvases; higher values are drawn on top.</summary>
public static class CanvasOrder
{
    public const int Screens = 0;
    public const int Popups = 4;
    public const int Dialogs = 30;
    public const int FlyingCurrencies = 35;

    /// <summary>Notifications and tooltips.</summary>
    public const int Notifications = 40;

    /// <summary>The tutorials' input blocker and the controls that they highlight.</summary>
    public const int Tutorial = 100;

    /// <summary>Above the game's UI, so that a video ad blocks its input.</summary>
    public const int Advertisements = 500;
    public const int Purchase = 990;
    public const int LoadingPanel = 1000;

    /// <summary>Messages that must stay visible over the loading screen.</summary>
    public const int AppDialogs = 2000;
    public const int DebugConsole = 9000;
    public const int Debug = 9999;
}
