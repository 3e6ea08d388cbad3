/*
 * Builds the pass's step list from the config and takes each step's free and premium lane from
 * Locked through Claimable to Claimed. RefreshRewardStepStatus opens lanes for the current level
 * and premium status, and the claim methods pay only lanes already open, so a refresh must come
 * before a claim. Payments run inside RewardGranter.Grant and end in a command from the reward
 * factory. The bank is a counter in the same pass data, paid by random draw.
 */
using Engine;
using Game.Data;

namespace Game.Pass;

/// <summary>The season's reward steps and the bank of extra rewards.</summary>
public sealed class TimelinePassRewardController(EnergyController energyController, TimelinePassConfig config, TimelinePassData data) : RewardController
{
    private readonly RewardFactory _rewardFactory = new(energyController, RewardSource.TimelinePass);

    public override RewardSource RewardSource => RewardSource.TimelinePass;

    public StepCollectionData StepCollectionData => data.StepCollectionData;

    private List<RewardStepData> Steps => StepCollectionData.StepDatas;

    /// <summary>
    /// Indexes start at 0, so level 3 reaches steps 0, 1 and 2, and level 0 reaches none.
    /// </summary>
    private IEnumerable<RewardStepData> ReachedSteps => Steps.Where(step => step.index < data.Level);

    public void GenerateRewards()
    {
        StepCollectionData.Clear();
        foreach (var (index, step) in config.RewardSteps.Index())
        {
            StepCollectionData.AddStepData(index, step);
        }

        // The list was rebuilt from the config alone, so lanes for levels already reached must be
        // opened here.
        RefreshRewardStepStatus();
    }

    public override void RefreshRewardStepStatus()
    {
        foreach (var step in ReachedSteps)
        {
            step.freeStatus = Open(step.freeStatus);
            // Without premium the lane keeps its status; the first refresh after a purchase opens
            // the premium lanes of the reached steps together.
            step.premiumStatus = data.PremiumUser ? Open(step.premiumStatus) : step.premiumStatus;
        }

        // Only Locked changes, so repeated refreshes cannot make a claimed lane payable again.
        static StepStatus Open(StepStatus status) => status == StepStatus.Locked ? StepStatus.Claimable : status;
    }

    public override bool IsAnyRewardClaimable() =>
        Steps.Exists(static step => step.freeStatus == StepStatus.Claimable || step.premiumStatus == StepStatus.Claimable);

    public bool IsExtraRewardClaimable() => data.CurrentOwnedExtraReward > 0;

    /// <returns>The rewards granted; empty unless the lane was claimable.</returns>
    public List<(RewardType Type, float Amount)> TryClaimReward(int stepIndex, bool isPremium)
    {
        var step = Steps.Find(step => step.index == stepIndex);
        // An unknown index gives null, which also differs from Claimable and so returns empty.
        if (step?.GetStatus(isPremium) != StepStatus.Claimable)
        {
            return [];
        }

        // The lane is marked Claimed before its rewards are paid, so a second claim finds nothing
        // to pay.
        return RewardGranter.Grant(() =>
        {
            (isPremium ? ref step.premiumStatus : ref step.freeStatus) = StepStatus.Claimed;
            return ClaimRewards(step.GetRewards(isPremium), isPremium, stepIndex);
        });
    }

    public List<RewardInfo> GetAllPremiumRewards() => SumPremiumRewards(Steps);

    public List<RewardInfo> GetSeasonEndPremiumRewards(int maxStep) => SumPremiumRewards(Steps.Where(step => step.index < maxStep));

    /// <summary>Pays the reached premium lanes in one sum, after a purchase at the season's end.</summary>
    public List<(RewardType Type, float Amount)> ClaimSeasonEndPremiumRewards() => RewardGranter.Grant(() =>
    {
        // FindAll copies the matches first, so marking them Claimed does not drop them from the
        // sum.
        var unpaid = Steps.FindAll(static step => step.premiumStatus == StepStatus.Claimable);
        unpaid.ForEach(static step => step.premiumStatus = StepStatus.Claimed);
        // The sum can span several steps, so the events carry the level in place of a step index.
        return ClaimRewards(SumPremiumRewards(unpaid), isPremium: true, data.Level);
    });

    /// <summary>The bank fills for free players too.</summary>
    public void IncrementExtraRewardOwnedCount()
    {
        data.CurrentOwnedExtraReward++;
        PassAnalytics.BankCompleted();
    }

    /// <returns>The reward drawn; empty without premium or with an empty bank.</returns>
    public List<(RewardType Type, float Amount)> TryClaimExtraReward()
    {
        if (!data.PremiumUser || !IsExtraRewardClaimable())
        {
            return [];
        }

        return RewardGranter.Grant<List<(RewardType, float)>>(() =>
        {
            var reward = config.ExtraRewards[Rng.Shared.NextInt(config.ExtraRewards.Count)];
            var granted = Grant(reward);
            data.CurrentOwnedExtraReward--;
            PassAnalytics.BankClaimed(++data.ClaimedExtraRewardCount, reward);
            return [granted];
        });
    }

    public void ClaimAllUnclaimedRewards() => RewardGranter.Grant(() =>
    {
        ClaimReachedSteps();
        // The count is read once because a call without premium leaves the bank unchanged; looping
        // until the bank is empty would then never end.
        for (int left = data.CurrentOwnedExtraReward; left > 0; left--)
        {
            TryClaimExtraReward();
        }
    });

    /// <summary>Pays what is claimable, without showing it.</summary>
    public void ClaimReachedSteps()
    {
        foreach (var step in ReachedSteps)
        {
            TryClaimReward(step.index, isPremium: true);
            TryClaimReward(step.index, isPremium: false);
        }
    }

    /// <summary>
    /// Merges by type: 50 and 100 of one type become a single entry of 150.
    /// </summary>
    private static List<RewardInfo> SumPremiumRewards(IEnumerable<RewardStepData> steps) =>
    [
        .. steps.SelectMany(static step => step.step.PremiumRewards)
            .GroupBy(static reward => reward.RewardType, static (type, rewards) => new RewardInfo(type, rewards.Sum(static reward => reward.Amount))),
    ];

    private List<(RewardType Type, float Amount)> ClaimRewards(List<RewardInfo> rewards, bool isPremium, int stepIndex) => rewards.ConvertAll(reward =>
    {
        var granted = Grant(reward);
        PassAnalytics.RewardClaimed(stepIndex, isPremium);
        return granted;
    });

    private (RewardType Type, float Amount) Grant(RewardInfo reward)
    {
        var (type, amount, _) = _rewardFactory.CreateRewardCommand(reward).Execute();
        return (type, amount);
    }
}
