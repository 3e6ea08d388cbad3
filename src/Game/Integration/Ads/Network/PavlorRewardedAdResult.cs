namespace Game;

/// <summary>How a rewarded video ended.</summary>
public enum PavlorRewardedAdResult
{
    Failed,
    Skipped,

    /// <summary>Only this one pays.</summary>
    Finished,
}
