namespace Game;

/// <summary>What the parts of the home screen must know of each other, counted from the bottom of the screen.</summary>
public static class HomeLayout
{
    /// <summary>Below the upgrades.</summary>
    public const float Bottom = 16;

    public const float UpgradesHeight = 396;

    /// <summary>From here up a tap starts the run.</summary>
    public const float StartAreaBottom = Bottom + UpgradesHeight;
}
