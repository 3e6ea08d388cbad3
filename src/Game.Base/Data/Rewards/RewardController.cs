namespace Game.Data;

/// <summary>Base class for the rules of a reward track.</summary>
public abstract class RewardController
{
    public abstract RewardSource RewardSource { get; }

    /// <summary>Recomputes which steps are claimable.</summary>
    public abstract void RefreshRewardStepStatus();

    public abstract bool IsAnyRewardClaimable();

    /// <param name="claim">Claims a lane; receives the step's index, and true for the premium lane.</param>
    /// <returns>The rewards granted, summed by type.</returns>
    protected static List<(RewardType Type, float Amount)> ClaimAll(IEnumerable<RewardStepData> steps, Func<int, bool, List<(RewardType Type, float Amount)>> claim) =>
        RewardGranter.Grant(() => steps
            .SelectMany(step => claim(step.index, true).Concat(claim(step.index, false)))
            .GroupBy(static reward => reward.Type, static (type, rewards) => (type, rewards.Sum(static reward => reward.Amount)))
            .ToList());
}
