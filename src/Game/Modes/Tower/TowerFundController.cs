using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Offers;
using Game.Pets;

namespace Game.Modes;

/// <summary>The reward track that tower floors unlock, with a pet as the complete reward of each fund.</summary>
public sealed class TowerFundController(TowerFundConfig config) : FundController(config)
{
    public override RewardSource RewardSource => RewardSource.TowerFund;

    public override int Progress => TowerManager.FloorIndex;

    private static TowerFundPersistentData Data => TowerFundPersistentData.Current;

    /// <summary>Listens to the shop and the tower for the rest of the session.</summary>
    public void Start()
    {
        Init();
        EventBusManager.Listen<LevelStartEventContext>(OnLevelStart);
        EventBusManager.Listen<LevelCompleteEventContext>(OnLevelComplete);
    }

    /// <summary>Null for a fund without one.</summary>
    public FundCompleteReward? GetCompleteReward(int fundIndex) => config.CompleteRewards.ElementAtOrDefault(fundIndex);

    public StepStatus GetCompleteRewardStatus(int fundIndex) => Data.ProgressData.GetValueOrDefault(fundIndex) switch
    {
        null => StepStatus.Locked,
        { IsPremiumUser: true, CompleteRewardStepStatus: StepStatus.Locked } when GetUnlockedStepCount(fundIndex) == config.TotalStepPerFund => StepStatus.Claimable,
        var fund => fund.CompleteRewardStepStatus,
    };

    /// <summary>Grants the pet's eggs, saves and shows them.</summary>
    public bool TryClaimCompleteReward(int fundIndex)
    {
        if (GetCompleteRewardStatus(fundIndex) != StepStatus.Claimable || GetCompleteReward(fundIndex) is not { Pet: { } pet } reward)
        {
            return false;
        }

        RewardGranter.GrantAndShow(() =>
        {
            Data.ProgressData[fundIndex].CompleteRewardStepStatus = StepStatus.Claimed;
            for (int i = 0; i < reward.EggAmount; i++)
            {
                PetsManager.Instance.SaveController.CollectPet(reward.PetType);
            }

            return [(pet.PetEggType.AsRewardType(), reward.EggAmount)];
        });
        return true;
    }

    public void ResetPersistentData() => Data.ProgressData.Clear();

    protected override IFundProgress? FindRecord(int fundIndex) => Data.ProgressData.GetValueOrDefault(fundIndex);

    protected override IFundProgress AddRecord(int fundIndex) => Data.ProgressData[fundIndex] = new();

    protected override void ReportActivated(int fundIndex) => OmbreluxLogger.Current.TowerFundActivated(fundIndex);

    protected override void ReportStepUnlocked(int fundIndex, int stepIndex) => OmbreluxLogger.Current.TowerFundStepUnlocked(fundIndex, stepIndex);

    protected override void ReportRewardClaimed(int fundIndex, int stepIndex, bool isPremiumReward, RewardType rewardType) =>
        OmbreluxLogger.Current.TowerFundRewardClaimed(fundIndex, stepIndex, isPremiumReward);

    protected override void ReportPremiumActivated(int fundIndex, int unlockedStepCount) => OmbreluxLogger.Current.TowerFundPremiumActivated(fundIndex, unlockedStepCount);

    private void OnLevelStart(LevelStartEventContext context)
    {
        if (context.GameMode == GameMode.Tower)
        {
            TryActivateFund(GetFurthestActiveFundIndex());
        }
    }

    /// <summary>Runs between the floor's increase and the save.</summary>
    private void OnLevelComplete(LevelCompleteEventContext context)
    {
        if (context.GameMode == GameMode.Tower)
        {
            CheckActivateFundAndFundSteps();
        }
    }
}
