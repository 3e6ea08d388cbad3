using Game.Ui;

namespace Game.Screens;

/// <summary>Layout values shared by the home screen's elements, measured from the bottom of the screen.</summary>
public static class HomeLayout
{
    /// <summary>Lower edge of the upgrade buttons.</summary>
    public const float Bottom = NavigationMenu.BarHeight;

    public const float UpgradesHeight = 396;

    /// <summary>Lower edge of the tap-to-start area.</summary>
    public const float StartAreaBottom = Bottom + UpgradesHeight;
}
