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
    public DateTime SeasonStartTime;
    public DateTime SeasonEndTime;
    public DateTime DailyEndTime;
    public DateTime DailyStartTime;
    public bool PremiumUser;
    public float Experience;
    public int Level = 1;
    public StepCollectionData StepCollectionData = new();
    public QuestCollectionData QuestCollectionData = new();

    /// <summary>Rewards beyond the last step, not yet claimed.</summary>
    public int CurrentOwnedExtraReward;
    public int ClaimedExtraRewardCount;
    public SeasonStatus SeasonStatus;
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public override string DataKey => "timeline_pass_data";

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
