namespace Game.Data;

/// <summary>One step of a reward track.</summary>
public sealed class RewardStep
{
    public List<RewardInfo> FreeRewards = [];
    public List<RewardInfo> PremiumRewards = [];
}

/// <summary>Claim status of a step's free or premium reward.</summary>
public enum StepStatus
{
    Locked,
    Claimable,
    Claimed,
}

/// <summary>A step and its claim status.</summary>
public sealed class RewardStepData
{
    /// <summary>The step's index in its track.</summary>
    public int index;
    public RewardStep step = new();
    public StepStatus freeStatus;
    public StepStatus premiumStatus;

    public RewardStepData()
    {
    }

    public RewardStepData(int index, RewardStep step, StepStatus freeStatus, StepStatus premiumStatus) =>
        (this.index, this.step, this.freeStatus, this.premiumStatus) = (index, step, freeStatus, premiumStatus);

    public StepStatus GetStatus(bool isPremium) => isPremium ? premiumStatus : freeStatus;

    public List<RewardInfo> GetRewards(bool isPremium) => isPremium ? step.PremiumRewards : step.FreeRewards;
}
