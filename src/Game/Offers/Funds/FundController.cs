using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>The rules of a fund track: progress unlocks steps, the player claims them, and a product opens a fund's premium lane.</summary>
public abstract class FundController(FundConfig config) : RewardController
{
    /// <summary>Receives the fund index.</summary>
    public event Action<int>? OnFundPurchased;

    public FundConfig Config => config;

    /// <summary>In the track's units.</summary>
    public abstract int Progress { get; }

    /// <summary>The number of configured funds that have been reached.</summary>
    public int ReachedFundCount => Math.Min(GetActiveFundCount(), config.TotalFundCount);

    /// <summary>The fund to show first: exactly on a boundary, it is the one just completed.</summary>
    public int CurrentFundIndex => Math.Clamp((Progress - 1) / config.UnitsPerFund, 0, Math.Max(0, config.TotalFundCount - 1));

    public void Init() => PurchaseFlow.OnPurchaseCompleted += OnIAPPurchaseComplete;

    /// <summary>The fund that the progress lies in; it may be beyond the last configured one.</summary>
    public int GetFurthestActiveFundIndex() => Progress / config.UnitsPerFund;

    public int GetActiveFundCount() => GetFurthestActiveFundIndex() + 1;

    public int GetUnlockedStepCount(int fundIndex) =>
        Math.Clamp((Progress - fundIndex * config.UnitsPerFund) / config.UnitsPerStep, 0, config.TotalStepPerFund);

    public bool IsPremiumUser(int fundIndex) => FindRecord(fundIndex) is { IsPremium: true };

    public IAPProduct? GetProduct(int fundIndex) =>
        config.Funds.ElementAtOrDefault(fundIndex) is { } fund ? PurchaseFlow.GetProduct(fund.FundPremiumProduct) : null;

    public override bool IsAnyRewardClaimable()
    {
        for (int fund = 0; fund < config.TotalFundCount; fund++)
        {
            if (IsAnyRewardClaimable(fund))
            {
                return true;
            }
        }

        return false;
    }

    public bool IsAnyRewardClaimable(int fundIndex)
    {
        if (FindRecord(fundIndex) is { } record)
        {
            foreach (var step in record.Steps.Values)
            {
                if (step.FreeStepStatus == StepStatus.Claimable || step.PremiumStepStatus == StepStatus.Claimable)
                {
                    return true;
                }
            }
        }

        return false;
    }

    /// <summary>A copy of the fund's steps with their current statuses.</summary>
    public List<RewardStepData> GetFundStepDatas(int fundIndex) =>
    [
        .. config.GetRewardSteps(fundIndex).Take(config.TotalStepPerFund).Select((step, index) =>
        {
            var status = GetStepStatus(fundIndex, index);
            return new RewardStepData(index, step, status.FreeStepStatus, status.PremiumStepStatus);
        }),
    ];

    /// <summary>Call whenever the progress may have grown.</summary>
    public void CheckActivateFundAndFundSteps()
    {
        TryActivateFund(GetFurthestActiveFundIndex());
        RefreshRewardStepStatus();
    }

    public void TryActivateFund(int fundIndex)
    {
        if (GetOrAddRecord(fundIndex) is { IsActivated: false } record)
        {
            record.IsActivated = true;
            ReportActivated(fundIndex);
        }
    }

    /// <summary>Steps beyond the last configured fund pay nothing, so they get no saved entries.</summary>
    public override void RefreshRewardStepStatus()
    {
        for (int fund = 0; fund < ReachedFundCount; fund++)
        {
            for (int step = 0; step < GetUnlockedStepCount(fund); step++)
            {
                TryUnlockFundStep(fund, step);
            }
        }
    }

    public void TryUnlockFundStep(int fundIndex, int stepIndex)
    {
        var status = GetStepStatus(fundIndex, stepIndex);
        if (TryUnlock(ref status.FreeStepStatus) | (IsPremiumUser(fundIndex) && TryUnlock(ref status.PremiumStepStatus)))
        {
            ReportStepUnlocked(fundIndex, stepIndex);
        }
    }

    /// <summary>Grants a claimable lane and saves.</summary>
    /// <returns>The rewards to show; empty if the lane was not claimable.</returns>
    public List<(RewardType Type, float Amount)> TryClaimReward(int fundIndex, int stepIndex, bool isPremiumReward)
    {
        if (config.GetRewardSteps(fundIndex).ElementAtOrDefault(stepIndex) is not { } step ||
            GetStepStatus(fundIndex, stepIndex).Lane(isPremiumReward) != StepStatus.Claimable)
        {
            return [];
        }

        var granted = RewardGranter.Grant(
            isPremiumReward ? step.PremiumRewards : step.FreeRewards,
            RewardSource,
            claim: () => GetStepStatus(fundIndex, stepIndex).Lane(isPremiumReward) = StepStatus.Claimed);
        granted.ForEach(reward => ReportRewardClaimed(fundIndex, stepIndex, isPremiumReward, reward.Type));
        return granted;
    }

    public void TryPurchaseFund(int fundIndex)
    {
        if (!IsPremiumUser(fundIndex) && GetProduct(fundIndex) is { } product)
        {
            PurchaseFlow.RequestPurchase(product.id);
        }
    }

    public void SetUserPremium(int fundIndex)
    {
        GetOrAddRecord(fundIndex).IsPremium = true;
        RefreshRewardStepStatus();
        ReportPremiumActivated(fundIndex, GetUnlockedStepCount(fundIndex));
        OnFundPurchased?.Invoke(fundIndex);
        VaskLogger.Log($"Fund index: {fundIndex}", LogCategoryType.App);
    }

    protected abstract IFundProgress? FindRecord(int fundIndex);

    /// <summary>Adds a new record to the save section.</summary>
    protected abstract IFundProgress AddRecord(int fundIndex);

    protected abstract void ReportActivated(int fundIndex);

    protected abstract void ReportStepUnlocked(int fundIndex, int stepIndex);

    protected abstract void ReportRewardClaimed(int fundIndex, int stepIndex, bool isPremiumReward, RewardType rewardType);

    protected abstract void ReportPremiumActivated(int fundIndex, int unlockedStepCount);

    protected IFundProgress GetOrAddRecord(int fundIndex) => FindRecord(fundIndex) ?? AddRecord(fundIndex);

    private static bool TryUnlock(ref StepStatus lane)
    {
        bool isLocked = lane == StepStatus.Locked;
        lane = isLocked ? StepStatus.Claimable : lane;
        return isLocked;
    }

    private FundStepStatus GetStepStatus(int fundIndex, int stepIndex)
    {
        var steps = GetOrAddRecord(fundIndex).Steps;
        return steps.GetValueOrDefault(stepIndex) ?? (steps[stepIndex] = new());
    }

    private void OnIAPPurchaseComplete(string productId, bool purchased)
    {
        if (purchased && config.Funds.FindIndex(fund => fund.FundPremiumProduct == productId) is >= 0 and var fundIndex)
        {
            SetUserPremium(fundIndex);
        }
    }
}
