using Game.Data;

namespace Game.Offers;

/// <summary>A reward track cut into consecutive funds. A unit is what the track counts, such as a metre or a floor.</summary>
public class FundConfig
{
    public int UnitsPerStep = 10;
    public int TotalStepPerFund = 10;
    public List<FundLevelConfig> Funds = [];

    public int UnitsPerFund => UnitsPerStep * TotalStepPerFund;

    public int TotalFundCount => Funds.Count;

    /// <summary>The progress at which a step unlocks.</summary>
    public int GetStepGoal(int fundIndex, int stepIndex) => fundIndex * UnitsPerFund + (stepIndex + 1) * UnitsPerStep;

    /// <summary>Empty for a fund beyond the last one.</summary>
    public List<RewardStep> GetRewardSteps(int fundIndex) => Funds.ElementAtOrDefault(fundIndex)?.RewardSteps ?? [];

    /// <summary>The premium lane summed per reward type, in order of first occurrence.</summary>
    public List<(RewardType Type, float Amount)> GetTotalPremiumRewards(int fundIndex) =>
    [
        .. GetRewardSteps(fundIndex).SelectMany(static step => step.PremiumRewards).GroupBy(static reward => reward.RewardType)
            .Select(static group => (group.Key, group.Sum(static reward => reward.Amount))),
    ];
}
