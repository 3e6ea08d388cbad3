using Game.Core;
using Game.Data;

namespace Game.Pass;

/// <summary>
/// Starts and ends seasons and hands out their quests. <see cref="SeasonStatus.Started"/> and <see cref="SeasonStatus.Ended"/>
/// last only for the call that passes through them, so they are never saved.
/// </summary>
public sealed class TimelinePassSeasonController(
    QuestManager questManager,
    TimelinePassData data,
    TimelinePassScheduler scheduler,
    TimelinePassConfig config,
    TimelinePassDailyController dailyController,
    TimelinePassRewardController rewardController)
{
    private readonly StateMachine _stateMachine = new();
    private TimelinePassSeasonState[] _states = [];

    public Action? OnSeasonStart { get; init; }

    public event Action? OnSeasonQuestsCreated;

    /// <summary>Raised with the popup that announces the start or the end of a season.</summary>
    public Action<PopupType>? OnPopupDue { get; init; }

    /// <summary>Enters the saved state, which hands out the quests that became due while the game was closed.</summary>
    public void InitializeStateMachine()
    {
        _states =
        [
            new(data, SeasonStatus.Inactive),
            new(data, SeasonStatus.WaitingForStart),
            new(data, SeasonStatus.Started, enter: CreateSeason),
            new(data, SeasonStatus.InProgress, enter: CreateDueQuests, tick: CreateDueQuests),
            new(data, SeasonStatus.Ended, enter: EndSeason),
        ];
        SetState(data.SeasonStatus);
    }

    /// <summary>The season check. A season ends only here, so never in the middle of a level.</summary>
    /// <returns>True if a season started or ended, or the season-end popup is waiting for the player.</returns>
    public bool TrySetTimelinePassState()
    {
        switch (data.SeasonStatus)
        {
            case SeasonStatus.Inactive:
                RewardGranter.Grant(StartSeason);
                return true;
            case SeasonStatus.InProgress when scheduler.IsSeasonOutdated():
                RewardGranter.Grant(() => SetState(SeasonStatus.Ended));
                return true;
            case SeasonStatus.WaitingForStart when !data.PremiumUser:
                OnPopupDue?.Invoke(PopupType.TimelinePassSeasonEnd);
                return true;
            case SeasonStatus.WaitingForStart: // premium was bought elsewhere in the meantime
                StartNextSeason();
                return true;
            default:
                return false;
        }
    }

    /// <summary>Called when the player leaves the season-end popup.</summary>
    public void StartNextSeason()
    {
        if (data.SeasonStatus == SeasonStatus.WaitingForStart)
        {
            RewardGranter.Grant(() =>
            {
                rewardController.ClaimReachedSteps(); // premium may have been bought on another screen while waiting
                StartSeason();
            });
        }
    }

    /// <summary>Hands out the quests that have become due.</summary>
    public void ManualUpdate() => _stateMachine.Tick();

    public bool IsAllSeasonQuestsCreated() => questManager.SeasonalQuests.Count >= config.SeasonalQuestSets.Sum(static set => set.Count);

    private void StartSeason()
    {
        bool isFirstSeason = data.SeasonStatus == SeasonStatus.Inactive;
        SetState(SeasonStatus.Started);
        OnSeasonStart?.Invoke();
        PassAnalytics.SeasonStarted();
        if (!isFirstSeason) // the tutorial introduces the first
        {
            OnPopupDue?.Invoke(PopupType.TimelinePassSeasonStart);
        }
    }

    private void CreateSeason()
    {
        ResetSeason();
        TryCreateNewQuests();
        dailyController.CreateDailyQuests();
        rewardController.GenerateRewards();
        SetState(SeasonStatus.InProgress);
    }

    private void EndSeason()
    {
        PassAnalytics.SeasonEnded();
        rewardController.ClaimAllUnclaimedRewards();
        if (data.PremiumUser)
        {
            StartSeason();
            return;
        }

        SetState(SeasonStatus.WaitingForStart);
        OnPopupDue?.Invoke(PopupType.TimelinePassSeasonEnd);
        PassAnalytics.SeasonEndOfferShown();
    }

    private void ResetSeason()
    {
        data.ResetSeason();
        scheduler.ResetSeason();
        questManager.ResetSeasonalQuests();
        VaskLogger.Log($"Timeline Pass resetted!: Season end time: {data.SeasonEndTime}", LogCategoryType.TimelinePass);
    }

    private void SetState(SeasonStatus status) => _stateMachine.SetState(_states.Single(state => state.Status == status));

    private void CreateDueQuests()
    {
        if (!scheduler.IsSeasonOutdated())
        {
            TryCreateNewQuests();
            dailyController.TryCreateNewDailyQuests();
        }
    }

    private void TryCreateNewQuests()
    {
        int first = GetDayCountForCreatedQuests(questManager.SeasonalQuests.Count);
        int due = Math.Min(scheduler.GetPassedDayCount(), config.SeasonalQuestSets.Count);
        if (first < due)
        {
            questManager.CreateQuestsFromConfigs(Enumerable.Range(first, due - first).SelectMany(GetQuestsOfDay));
            OnSeasonQuestsCreated?.Invoke();
        }
    }

    private IEnumerable<QuestCreationData> GetQuestsOfDay(int index)
    {
        var set = config.SeasonalQuestSets[index];
        var start = data.SeasonStartTime.AddDays(index);
        return TimelinePassManager.CreateQuestCreationDatas(set.NormalQuestConfigs, QuestLifetime.Seasonal, start, isPremium: false)
            .Concat(TimelinePassManager.CreateQuestCreationDatas(set.PremiumQuestConfigs, QuestLifetime.Seasonal, start, isPremium: true));
    }

    /// <summary>A partly represented set counts as handed out.</summary>
    private int GetDayCountForCreatedQuests(int createdCount)
    {
        int days = 0;
        while (createdCount > 0 && days < config.SeasonalQuestSets.Count)
        {
            createdCount -= config.SeasonalQuestSets[days++].Count;
        }

        return days;
    }
}
