using Game.Data;

namespace Game.Pass;

public enum SeasonStatus
{
    Inactive,
    WaitingForStart,
    Started,
    InProgress,
    Ended,
}

/// <summary>Save section: the season, pass level and quests. All times are UTC.</summary>
public sealed class TimelinePassData : SaveableData
{
    private const int MaxLevel = 10_000, MaxExperience = 100_000;

    public DateTime SeasonStartTime;
    public DateTime SeasonEndTime;
    public DateTime DailyEndTime;
    public DateTime DailyStartTime;
    public bool PremiumUser;

    [ValidRange(0, MaxExperience)]
    public float Experience;

    [ValidRange(1, MaxLevel)]
    public int Level = 1;
    public StepCollectionData StepCollectionData = new();
    public QuestCollectionData QuestCollectionData = new();

    /// <summary>Rewards beyond the last step, not yet claimed.</summary>
    [ValidRange(0, MaxLevel)]
    public int CurrentOwnedExtraReward;
    public int ClaimedExtraRewardCount;
    public SeasonStatus SeasonStatus;
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public static TimelinePassData Current => DataManager.Instance.GetSaveableData<TimelinePassData>();

    public override string DataKey => "timeline_pass_data";

    public override void Repair(RepairLog log)
    {
        var quests = QuestCollectionData.QuestDatas;
        log.RemoveAll(quests, static quest => !quest.QuestInfo.IsValid || quest.Lifetime is not (QuestLifetime.Daily or QuestLifetime.Seasonal), "invalid quests");
        log.RemoveDuplicates(StepCollectionData.StepDatas, static step => step.index, "steps");
        foreach (var rewards in StepCollectionData.StepDatas.SelectMany(static step => new[] { step.step.FreeRewards, step.step.PremiumRewards }))
        {
            log.RemoveAll(rewards, static reward => !RewardFactory.CanGrant(reward), "invalid rewards");
        }

        if (SeasonStatus is SeasonStatus.Started or SeasonStatus.Ended)
        {
            log.Report($"the transient status {SeasonStatus}");
            SeasonStatus = SeasonStatus.InProgress;
        }
    }

    /// <summary>Clears season progress but keeps the dates and the premium purchase history.</summary>
    public void ResetSeason()
    {
        PremiumUser = false;
        SeasonStatus = SeasonStatus.Ended;
        Experience = 0;
        Level = 1;
        CurrentOwnedExtraReward = 0;
        ClaimedExtraRewardCount = 0;
        QuestCollectionData.Clear();
        StepCollectionData.Clear();
    }
}
