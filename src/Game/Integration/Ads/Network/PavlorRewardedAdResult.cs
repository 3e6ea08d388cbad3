namespace Game;

/// <summary>How a rewarded video ended.</summary>
public enum PavlorRewardedAdResult
{
    Failed,
    Skipped,

    /// <summary>Only this one pays.</summary>
    Finished,
}

/// <summary>Where a film between two levels comes.</summary>
public enum InterstitialAdSource
{
    InLevel,
    LevelComplete,
    LevelFail,
    Restart,
    InMeta,
    InSideLoop,
    Other,
}
