namespace Game.Integration;

/// <summary>How a rewarded video ended.</summary>
public enum PavlorRewardedAdResult
{
    Failed,
    Skipped,

    /// <summary>The only result that grants the reward.</summary>
    Finished,
}
