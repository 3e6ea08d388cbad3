namespace Game.Data;

/// <summary>Base class for the rules of a reward track.</summary>
public abstract class RewardController
{
    public abstract RewardSource RewardSource { get; }

    /// <summary>Recomputes which steps are claimable.</summary>
    public abstract void RefreshRewardStepStatus();

    public abstract bool IsAnyRewardClaimable();
}
