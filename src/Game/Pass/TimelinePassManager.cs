using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Pass;

/// <summary>Entry point of the season pass and its quests. The controllers exist only while <see cref="IsTimelinePassActive"/>.</summary>
public sealed class TimelinePassManager : Singleton<TimelinePassManager>
{
    public const string ProductId = "season_pass";

    private const string DateFormat = "yyyy/MM/dd";

    private TimelinePassData _data = new();

    /// <summary>Raised when the pass unlocks during play, but not if it is on at start-up.</summary>
    public event Action? OnTimelinePassActivated;

    /// <summary>Raised once a second.</summary>
    public event Action? OnCountdownChanged;

    /// <summary>The argument is true if premium was bought for a season that has already ended.</summary>
    public event Action<bool>? OnPremiumActivate;

    public event Action? OnSeasonStarted;

    /// <inheritdoc cref="TimelinePassSeasonController.OnPopupDue"/>
    public event Action<PopupType>? OnPopupDue;

    /// <summary>The argument is the control from which the experience should fly, if any.</summary>
    public event Action<Element?>? OnExperienceChanged;

    public bool IsTimelinePassActive { get; private set; }

    public bool SeasonInProgress => IsTimelinePassActive && _data.SeasonStatus == SeasonStatus.InProgress;

    public int Level => _data.Level;

    /// <summary>Collected towards the next level.</summary>
    public float Experience => _data.Experience;

    public bool IsPremiumUser => _data.PremiumUser;

    public bool ConsecutivePremiumPurchase => _data.ConsecutivePremiumPurchase;

    public DateTime StartTime => _data.SeasonStartTime;

    public DateTime EndTime => _data.SeasonEndTime;

    public DateTime DailyEndTime => _data.DailyEndTime;

    public TimelinePassConfig TimelinePassConfig => TimelinePassConfig.Current;

    public QuestManager QuestManager { get; private set; } = null!;

    public TimelinePassDailyController TimelinePassDailyController { get; private set; } = null!;

    public TimelinePassSeasonController TimelinePassSeasonController { get; private set; } = null!;

    public TimelinePassRewardController TimelinePassRewardController { get; private set; } = null!;

    public static string GetFormattedStartDate() => Instance.StartTime.ToString(DateFormat);

    public static string GetFormattedEndDate() => Instance.EndTime.ToString(DateFormat);

    public static IEnumerable<QuestCreationData> CreateQuestCreationDatas(IEnumerable<QuestConfig> questConfigs, QuestLifetime lifetime, DateTime startTime, bool isPremium) =>
        questConfigs.Select(config => new QuestCreationData(config, lifetime, startTime, isPremium));

    public void Init()
    {
        _data = TimelinePassData.Current;
        FeatureUnlockRemoteConfig.Current.GetUnlockTimelineEraPair(NavigationState.TimelinePass).Level = TimelinePassConfig.RemoteConfig.data.ActivationEraLevel;
        if (GetTimelinePassActivation())
        {
            InitTimelinePass();
        }
        else
        {
            LevelManager.OnLevelConstructed += TryUnlockFeature;
        }
    }

    /// <inheritdoc cref="TimelinePassSeasonController.TrySetTimelinePassState"/>
    public bool TrySetTimelinePassState() => IsTimelinePassActive && TimelinePassSeasonController.TrySetTimelinePassState();

    public float GetExperience(Quest quest) => quest.Lifetime switch
    {
        QuestLifetime.Daily => TimelinePassConfig.DailyQuestExperience,
        QuestLifetime.Seasonal => TimelinePassConfig.SeasonalQuestExperience,
        QuestLifetime.None => throw new InvalidOperationException("Quest lifetime is none"),
        var other => throw new UnreachableException($"Unhandled quest lifetime {other}."),
    };

    public float GetRequiredExperience() => TimelinePassConfig.GetRequiredExperience(Level);

    /// <param name="source">The cause, for analytics.</param>
    public void AddExperience(float experience, Element? sourceRect, string source)
    {
        _data.Experience += experience;
        CheckLevelGain(source);
        OnExperienceChanged?.Invoke(sourceRect);
    }

    /// <summary>Buys the experience that is missing to the next level, and saves.</summary>
    public bool TryBuyExperienceWithDiamond(Element? sourceRect)
    {
        float price = TimelinePassConfig.GetLevelPrice(Level);
        if (!CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            AddExperience(GetRequiredExperience() - Experience, sourceRect, "diamond");
            CurrencyType.Diamond.Pay(price, GameMode.Any);
        });
        return true;
    }

    public void ActivatePremium()
    {
        _data.PremiumUser = true;
        TimelinePassRewardController.RefreshRewardStepStatus();
        _data.ConsecutivePremiumPurchase = IsConsecutivePremiumPurchase();
        _data.LastPremiumPurchaseTime = TimelinePassScheduler.Now;
        OnPremiumActivate?.Invoke(_data.SeasonStatus == SeasonStatus.WaitingForStart);
    }

    public void LogActiveDailyQuests() => LogQuests("daily", QuestManager.DailyQuests);

    public void LogActiveSeasonalQuests() => LogQuests("seasonal", QuestManager.SeasonalQuests);

    public void LogSortedQuests() =>
        QuestManager.GetSortedByStartTimeSeasonalQuests().ForEach(static quest => VaskLogger.Log($"{quest.Info.Name}: {quest.StartTime}", LogCategoryType.Quest));

    private static void LogQuests(string lifetime, List<Quest> quests)
    {
        VaskLogger.Log($"active {lifetime} quests count:{quests.Count}", LogCategoryType.Quest);
        quests.ForEach(static quest => VaskLogger.Log(quest.ToString(), LogCategoryType.Quest));
    }

    private static bool GetTimelinePassActivation() =>
        TimelinePassConfig.RemoteConfig.data.IsActive && !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.TimelinePass);

    /// <summary>True if the last purchase fell within the previous season.</summary>
    private bool IsConsecutivePremiumPurchase() =>
        _data.LastPremiumPurchaseTime != default && StartTime.Year > 1 && EndTime.Year > 1
        && _data.LastPremiumPurchaseTime >= StartTime.AddMonths(-1) && _data.LastPremiumPurchaseTime <= EndTime.AddMonths(-1);

    private void TryUnlockFeature()
    {
        if (GetTimelinePassActivation())
        {
            LevelManager.OnLevelConstructed -= TryUnlockFeature;
            InitTimelinePass();
            OnTimelinePassActivated?.Invoke();
            TrySetTimelinePassState();
        }
    }

    private void InitTimelinePass()
    {
        IsTimelinePassActive = true;
        var config = TimelinePassConfig;
        var scheduler = new TimelinePassScheduler(_data);
        QuestManager = new(_data.QuestCollectionData, config) { OnQuestRewardClaimed = (quest, sourceRect) => AddExperience(GetExperience(quest), sourceRect, "quest") };
        QuestManager.CreateQuestsFromSave();
        TimelinePassRewardController = new(EnergyManager.Instance.EnergyController, config, _data);
        TimelinePassDailyController = new(QuestManager, scheduler, config);
        TimelinePassSeasonController = new(QuestManager, _data, scheduler, config, TimelinePassDailyController, TimelinePassRewardController)
        {
            OnSeasonStart = () => OnSeasonStarted?.Invoke(),
            OnPopupDue = type => OnPopupDue?.Invoke(type),
        };
        if (_data.SeasonStatus != SeasonStatus.Inactive && _data.StepCollectionData.StepDatas.Count == 0)
        {
            TimelinePassRewardController.GenerateRewards(); // the saved steps were damaged
        }

        TimelinePassSeasonController.InitializeStateMachine();
        GameClock.OnTimeUpdate += OnTimeUpdate;
    }

    private void OnTimeUpdate(DateTime utcNow)
    {
        TimelinePassSeasonController.ManualUpdate();
        OnCountdownChanged?.Invoke();
    }

    private void CheckLevelGain(string source)
    {
        while (Experience >= GetRequiredExperience())
        {
            if (GetRequiredExperience() <= 0)
            {
                Log.Write($"Season pass: level {Level} costs no experience; check ExperienceValues.");
                return;
            }

            IncreaseLevel(source);
        }
    }

    private void IncreaseLevel(string source)
    {
        _data.Experience -= GetRequiredExperience();
        _data.Level++;
        TimelinePassRewardController.RefreshRewardStepStatus();
        PassAnalytics.StepUnlocked(source);
        if (_data.StepCollectionData.StepDatas.Count < Level)
        {
            TimelinePassRewardController.IncrementExtraRewardOwnedCount();
        }
    }
}
