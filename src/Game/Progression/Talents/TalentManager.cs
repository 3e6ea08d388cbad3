/*
 * Runs the talent tree from loading to level-up. Init joins saved records and configuration into
 * Talent objects, applies the bonuses of active ones and subscribes to the clock. TryStartResearch
 * looks for an obstacle, then starts the research and takes the price. When ResearchController
 * reports a completion, OnResearchComplete raises the saved level and replaces the old bonus.
 * Talent objects read their record on each access, so a new level shows at once. Methods that use
 * ResearchController need Init to have run with the feature on.
 */
using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Talents are lasting bonuses that are paid with the mine's currencies and researched in real time.</summary>
public sealed class TalentManager : Singleton<TalentManager>
{
    private TalentDataController _talentDataController = null!;

    /// <summary>Raised about once a second, after due researches have completed.</summary>
    public event Action? OnUpdate;

    /// <summary>False while the feature is switched off; there are no talents and no controllers then.</summary>
    public bool IsInitialized { get; private set; }

    public TalentSystemConfig TalentSystemConfig => TalentSystemConfig.Current;

    public TalentRemoteConfig TalentRemoteConfig => Settings.Get<TalentRemoteConfig>();

    /// <summary>
    /// Exists from construction, unlike ResearchController, which stays null while the feature is
    /// off.
    /// </summary>
    public TalentEffectController TalentEffectController { get; } = new();

    public ResearchController ResearchController { get; private set; } = null!;

    /// <summary>In the order of the saved records, without those that are no longer configured.</summary>
    public List<Talent> Talents { get; } = [];

    public void Init()
    {
        if (!TalentRemoteConfig.data.IsActive)
        {
            return;
        }

        var section = TalentSystemPersistentData.Current;
        _talentDataController = new(section);
        // Missing records must be added before the loop below, which creates a Talent only for
        // keys that have one.
        _talentDataController.GenerateTalentDatas(TalentSystemConfig.GetAllTalentConfigs());
        StatsCalculator.Instance.RegisterStatController(TalentEffectController.TalentStatsController);

        // Subscribed first, so that screens and analytics see the new level.
        ResearchController = new(section.ResearchSystemData, TalentRemoteConfig);
        ResearchController.OnResearchCompleted += OnResearchComplete;
        foreach (var data in section.TalentPersistentDatas)
        {
            if (TalentSystemConfig.GetTalentConfig(data.Key) is { } config)
            {
                Talents.Add(new Talent(data, config));
            }
        }

        // The records hold levels, not bonuses, so each start applies the bonuses again.
        Talents.FindAll(static talent => talent.IsActive).ForEach(ActivateTalent);
        // Talents must be filled by now, because the predicate looks keys up there and would
        // otherwise reject them all.
        ResearchController.Init(key => GetTalent(key) != null);
        GameClock.OnTimeUpdate += ManualUpdate;
        // Set last, so that whoever checks it finds the talents and the controller ready.
        IsInitialized = true;
    }

    public Talent? GetTalent(SerializableGuid key) => Talents.Find(talent => talent.Key == key);

    /// <summary>The price of the talent's next level.</summary>
    public (CurrencyType Currency, float Amount)[] GetPrice(Talent talent)
    {
        // At the maximum level this is an empty configuration, so the price is an empty array.
        var level = talent.NextLevel;
        var remote = Settings.Get<TalentCurrencyRemoteConfig>();
        return [.. level.RequiredCurrencies.Keys.Select(currency => (currency, level.GetRequiredCurrencyAmountWithRemoteData(currency, remote)))];
    }

    /// <summary>
    /// An empty price counts as affordable, which is why callers test for the maximum level
    /// separately.
    /// </summary>
    public bool IsTalentCurrenciesAffordable(Talent talent) => GetPrice(talent).All(static price => price.Currency.CanPay(price.Amount));

    /// <summary>
    /// A prerequisite whose talent is no longer configured is never met, since GetTalent returns
    /// null for it.
    /// </summary>
    public bool IsPrerequisiteCompleted(TalentUnlockPrerequisite prerequisite) =>
        GetTalent(prerequisite.TalentKey) is { IsActive: true } required && required.Level >= prerequisite.TalentLevel;

    public bool IsAllTalentPrerequisitesCompleted(Talent talent) => talent.Config.TalentUnlockPrerequisites.TrueForAll(IsPrerequisiteCompleted);

    public bool IsTalentResearchActive(Talent talent) => ResearchController.IsResearchActive(talent.Key);

    /// <summary>Running researches and free queues are not considered.</summary>
    public bool IsResearchable(Talent talent) => !talent.HasReachedMaxLevel && IsAllTalentPrerequisitesCompleted(talent) && IsTalentCurrenciesAffordable(talent);

    public bool IsAnyTalentResearchable() => Talents.Exists(IsResearchable);

    public Talent? GetLastResearchableTalent() => Talents.FindLast(IsAllTalentPrerequisitesCompleted);

    /// <summary>True if the talent has reached the level that another talent requires of it.</summary>
    public bool IsThisTalentSatisfyOtherTalentPrerequisite(Talent talent) => Talents.Exists(other =>
        other.Config.TalentUnlockPrerequisites.Find(prerequisite => prerequisite.TalentKey == talent.Key) is { } found && IsPrerequisiteCompleted(found));

    /// <summary>Starts the research, takes its price and saves.</summary>
    public TalentResearchFailureReason TryStartResearch(Talent talent)
    {
        // The pattern doesn't match null, so the block is skipped when FindObstacle has found
        // nothing.
        if (FindObstacle(talent) is var (reason, message))
        {
            VaskLogger.Log(message, LogCategoryType.Talents);
            return reason;
        }

        RewardGranter.Grant(() =>
        {
            ResearchController.TryStartResearch(talent.Key, talent.NextLevel.ResearchTimeInSeconds);
            Array.ForEach(GetPrice(talent), static price => price.Currency.Pay(price.Amount));
        });
        TalentAnalytics.UpgradeStarted(talent.Key);
        return TalentResearchFailureReason.None;
    }

    public void SpeedUpResearch(Talent talent, float seconds)
    {
        // Does nothing if the research isn't found, for instance because it was never started.
        if (ResearchController.TryGetResearch(talent.Key, out var research))
        {
            RewardGranter.Grant(() => ResearchController.SpeedUpResearch(research, seconds));
        }
    }

    /// <summary>The tickets needed to finish the research, limited to those that the player holds.</summary>
    public int GetUsableTicketCount(Talent talent) => (int)MathF.Min(
        MathF.Ceiling(GetSecondsLeft(talent) / TalentSystemConfig.TimeAmountPerSpeedUpTicket), CurrencyType.ResearchSkipTicket.Balance());

    /// <summary>Spends no more tickets than the research needs, and none if it is over.</summary>
    public void SpeedUpResearchWithTickets(Talent talent, int count)
    {
        // With 130 seconds left and 60 per ticket, 3 tickets are usable, or 2 if the player holds
        // only 2. A request for 5 is cut to that number.
        count = Math.Min(count, GetUsableTicketCount(talent));
        if (count > 0)
        {
            RewardGranter.Grant(() =>
            {
                CurrencyType.ResearchSkipTicket.Pay(count);
                // This calls RewardGranter.Grant again inside the running action, so Grant has to
                // support nesting. The last ticket may cover more than is left: 3 tickets skip 180
                // seconds of 130.
                SpeedUpResearch(talent, count * TalentSystemConfig.TimeAmountPerSpeedUpTicket);
            });
            TalentAnalytics.SpeedUpTicket(talent.Key, count);
        }
    }

    /// <summary>Rounded up, so that the price shown is the price paid and the balance stays whole.</summary>
    public float GetDiamondPrice(Talent talent) => MathF.Ceiling(MathF.Floor(GetSecondsLeft(talent)) * TalentSystemConfig.DiamondAmountPerSecond);

    public bool TryCompleteTalentResearchWithDiamond(Talent talent)
    {
        // Read once, before completion, because the price depends on the time left. With 90.7
        // seconds left at 0.33 per second, 90 × 0.33 = 29.7 becomes 30; below one second the price
        // is 0.
        float price = GetDiamondPrice(talent);
        if (!ResearchController.TryGetResearch(talent.Key, out var research) || !CurrencyType.Diamond.CanPay(price))
        {
            // A null research means the lookup failed; otherwise the balance was too low.
            VaskLogger.Log(research == null ? "This talent isn't researching now!" : $"Not enough diamond amount: {price}", LogCategoryType.Talents);
            return false;
        }

        RewardGranter.Grant(() =>
        {
            CurrencyType.Diamond.Pay(price);
            ResearchController.CompleteResearch(research);
        });
        // The price is already whole, so the cast loses nothing.
        TalentAnalytics.SpeedUpDiamond(talent.Key, (int)price);
        return true;
    }

    private float GetSecondsLeft(Talent talent) => ResearchController.GetTimeLeftResearchComplete(talent.Key);

    /// <summary>
    /// Returns null if the research can start, otherwise the first obstacle in this order. A talent
    /// that is both too expensive and already in research therefore reports InsufficientFunds. The
    /// maximum level is tested first, because its empty price would pass as affordable. The last
    /// two cases are reached only without a free queue, and PremiumQueue then decides whether both
    /// are busy or the second is locked.
    /// </summary>
    private (TalentResearchFailureReason Reason, string Message)? FindObstacle(Talent talent) => talent switch
    {
        { HasReachedMaxLevel: true } => (TalentResearchFailureReason.MaxedOut, "This talent maxed out."),
        _ when !IsTalentCurrenciesAffordable(talent) => (TalentResearchFailureReason.InsufficientFunds, "Talent required currencies not sufficient"),
        _ when !IsAllTalentPrerequisitesCompleted(talent) => (TalentResearchFailureReason.None, "This talent's prerequisites were not completed."),
        _ when IsTalentResearchActive(talent) => (TalentResearchFailureReason.AlreadyResearching, "This talent's research is already progressing."),
        _ when ResearchController.TryGetAvailableResearchQueue(out _) => null,
        _ when ResearchController.PremiumQueue.IsActive => (TalentResearchFailureReason.NotAvailableResearchQueue, "Both research queues are busy."),
        _ => (TalentResearchFailureReason.LockedSecondResearchQueue, "Can't research more talents!"),
    };

    private void ManualUpdate(DateTime utcNow)
    {
        // Due researches complete before the second queue's state is checked, and listeners come
        // last, so they see the result of both.
        ResearchController.CheckActiveResearches();
        ResearchController.CheckSecondResearchQueueState();
        OnUpdate?.Invoke();
    }

    private void ActivateTalent(Talent talent)
    {
        TalentEffectController.ExecuteTalentEffect(talent);
        VaskLogger.Log("Talent activated!", LogCategoryType.Talents);
    }

    /// <summary>
    /// Ignores talents that are no longer configured or already at their maximum, so a completion
    /// can't raise a level beyond the configured ones.
    /// </summary>
    private void OnResearchComplete(Research research) => RewardGranter.Grant(() =>
    {
        if (GetTalent(research.TalentKey) is { HasReachedMaxLevel: false } talent)
        {
            // Must be read before the level-up, which sets the status to Active even for a first
            // level.
            bool hadBonus = talent.IsActive;
            _talentDataController.TalentResearchComplete(talent.Key);
            if (hadBonus)
            {
                // Needs the raised level, because it looks back one level from there. With bonuses
                // of 5, 10 and 15, going from level 2 to 3 takes away 10, and the activation below
                // adds 15.
                TalentEffectController.UndoTalentEffect(talent);
            }

            ActivateTalent(talent);
        }
    });
}
