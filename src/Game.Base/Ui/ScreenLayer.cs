namespace Game.Ui;

/// <summary>The drawing order of the screens on the main canvas, bottom first. Screens in one layer are ordered by class name.</summary>
public enum ScreenLayer
{
    /// <summary>The tap-to-start area, below everything else that can be tapped.</summary>
    StartArea,

    /// <summary>Panels and buttons of the home screen.</summary>
    Home,

    /// <summary>Labels and bars over the road.</summary>
    Hud,

    /// <summary>The navigation bar and its pages.</summary>
    Navigation,

    /// <summary>Screens of the side modes.</summary>
    Modes,
    Currencies,

    /// <summary>Full-screen panels, such as the results of a run.</summary>
    Panels,

    /// <summary>Labels that stay visible over full-screen panels.</summary>
    Overlay,
}
