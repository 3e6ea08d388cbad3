namespace Game;

/// <summary>The rules of a reward track.</summary>
public abstract class RewardController
{
    public abstract RewardSource RewardSource { get; }

    /// <summary>Work out anew what can be claimed.</summary>
    public abstract void RefreshRewardStepStatus();

    public abstract bool IsAnyRewardClaimable();
}
