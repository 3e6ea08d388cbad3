/*
 * Keeps the live Quest objects in _allQuests and their records in the QuestCollectionData
 * together. Quests enter through the two CreateQuest overloads, from saved records or from
 * definitions, and leave through RemoveQuest. DailyQuests and SeasonalQuests are views rebuilt by
 * RefreshQuestLists, which must run after _allQuests changes. Completion travels from a quest's
 * OnCompleted to OnAnyQuestCompleted, while claiming goes through ClaimQuestReward.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Pass;

/// <summary>Owns the live quests and keeps their saved records in step.</summary>
public sealed class QuestManager(QuestCollectionData data, TimelinePassConfig config)
{
    /// <summary>
    /// In a reroll, a pick is turned down while MaxEqualQuests equal quests are current, so a
    /// second equal one may come in but not a third.
    /// </summary>
    private const int MaxRedraws = 100, MaxEqualQuests = 2;

    private readonly List<Quest> _allQuests = [];

    public event Action? OnAnyQuestCompleted;

    /// <summary>Raised with the quest and the button that claimed it.</summary>
    public Action<Quest, Element?>? OnQuestRewardClaimed { get; init; }

    public List<Quest> DailyQuests { get; private set; } = [];

    public List<Quest> SeasonalQuests { get; private set; } = [];

    public bool IsAnyQuestClaimable => _allQuests.Exists(static quest => quest.IsClaimable);

    /// <summary>
    /// For example KillEnemy_None_50 for a quest to kill 50 enemies with no champion set.
    /// </summary>
    public static string GetQuestIdString(QuestInfo questInfo) => $"{questInfo.QuestType}_{questInfo.ChampionType}_{questInfo.TargetValue}";

    /// <summary>Draws until a definition is acceptable; after the last redraw any is taken.</summary>
    public static QuestConfig GetRandomQuestConfig(List<QuestConfig> pool, Predicate<QuestConfig> isAcceptable)
    {
        // The count runs from 0 to MaxRedraws, so there are at most 101 picks and the last isn't
        // tested. This keeps the loop finite when nothing in the pool is acceptable.
        for (int redraws = 0; ; redraws++)
        {
            // The pool must hold at least one definition; an empty one throws.
            var pick = pool[Rng.Shared.NextInt(pool.Count)];
            if (redraws == MaxRedraws || isAcceptable(pick))
            {
                return pick;
            }
        }
    }

    public void CreateQuestsFromSave()
    {
        // The overload for records adds nothing to QuestDatas, which matters because List.ForEach
        // throws if its list changes meanwhile. It sends no start event either, as these quests
        // aren't new.
        data.QuestDatas.ForEach(record => CreateQuest(record));
        RefreshQuestLists();
    }

    /// <summary>Start times differ by a tick, so that sorting by them restores the order of creation.</summary>
    public void CreateQuestsFromConfigs(IEnumerable<QuestCreationData> questCreationDatas)
    {
        foreach (var (position, creation) in questCreationDatas.Index())
        {
            CreateQuest(creation with { QuestStartTime = creation.QuestStartTime.AddTicks(position) });
        }

        RefreshQuestLists();
    }

    /// <summary>Pays a claimable quest's experience and saves; does nothing for any other quest.</summary>
    public void ClaimQuestReward(Quest quest, Element? sourceRect)
    {
        if (quest.IsClaimable)
        {
            RewardGranter.Grant(() =>
            {
                // Marked as claimed before the handler runs, so a second claim from within it
                // finds nothing claimable.
                quest.Claim();
                OnQuestRewardClaimed?.Invoke(quest, sourceRect);
            });
        }
    }

    public List<Quest> GetCompletedQuests() => _allQuests.FindAll(static quest => quest.Status == QuestStatus.Completed);

    public List<Quest> GetSortedByStartTimeDailyQuests() => [.. DailyQuests.OrderBy(static quest => quest.StartTime)];

    public List<Quest> GetSortedByStartTimeSeasonalQuests() => [.. SeasonalQuests.OrderBy(static quest => quest.StartTime)];

    /// <summary>Replaces a quest with another from its pool, in the same place of the list.</summary>
    /// <returns>Null if the quest is gone, as when the day changed during the video.</returns>
    public Quest? RerollQuest(Quest? quest)
    {
        if (quest == null || !_allQuests.Contains(quest))
        {
            return null;
        }

        var (pool, current) = GetRerollPool(quest);
        // Rejects a definition equal to the old quest, except on the last redraw, which may bring
        // the same one back.
        var pick = GetRandomQuestConfigForSameDifficulty(current, pool, quest);
        VaskLogger.Log($"Random picked quest: {pick.QuestInfo.Name}", LogCategoryType.Quest);
        PassAnalytics.QuestRerolled(quest);
        RemoveQuest(quest);
        var replacement = CreateQuest(new QuestCreationData(pick, quest.Lifetime, quest.StartTime, quest.IsPremium));
        RefreshQuestLists();
        return replacement;
    }

    public void ResetDailyQuests() => ResetQuests(DailyQuests, QuestLifetime.Daily);

    public void ResetSeasonalQuests() => ResetQuests(SeasonalQuests, QuestLifetime.Seasonal);

    /// <summary>
    /// Unsubscribes and stops the listening first, so a quest that is gone can neither report nor
    /// count.
    /// </summary>
    public void RemoveQuest(Quest quest)
    {
        quest.OnCompleted -= ReportCompletedQuest;
        quest.Deactivate();
        quest.Reset();
        data.RemoveQuest(quest.Key);
        _allQuests.Remove(quest);
        RefreshQuestLists();
    }

    /// <summary>The pool stands for the difficulty: a quest is only ever replaced from its own.</summary>
    private static QuestConfig GetRandomQuestConfigForSameDifficulty(List<Quest> currentQuests, List<QuestConfig> questConfigs, Quest quest) =>
        GetRandomQuestConfig(questConfigs, pick =>
            pick.QuestInfo != quest.Info && !pick.QuestInfo.IsFeatureLocked && currentQuests.Count(other => other.Info == pick.QuestInfo) < MaxEqualQuests);

    /// <summary>
    /// The daily pool is the config's own list, so callers must not change it; the seasonal one is
    /// a new list made from all sets. A Limitless quest throws here, before anything has been
    /// removed.
    /// </summary>
    private (List<QuestConfig> Pool, List<Quest> Current) GetRerollPool(Quest quest) => quest.Lifetime switch
    {
        QuestLifetime.Daily => ((quest.IsPremium ? config.PremiumDailyQuestCollection : config.DailyQuestCollection).QuestConfigs, DailyQuests),
        QuestLifetime.Seasonal => ([.. config.SeasonalQuestSets.SelectMany(set => quest.IsPremium ? set.PremiumQuestConfigs : set.NormalQuestConfigs)], SeasonalQuests),
        _ => throw new InvalidOperationException($"{quest} lifetime is neither Daily nor Seasonal!"),
    };

    private Quest CreateQuest(QuestCreationData creation)
    {
        // The record shares the QuestInfo object with the definition, so changing one would change
        // the other.
        var record = data.AddQuestData(creation.QuestConfig.QuestInfo);
        record.Lifetime = creation.QuestLifetime;
        record.StartTime = creation.QuestStartTime;
        record.IsPremium = creation.IsPremium;
        var quest = CreateQuest(record);
        PassAnalytics.QuestStart(quest);
        return quest;
    }

    /// <summary>
    /// Leaves the daily and seasonal lists as they were; the public callers refresh them after
    /// adding.
    /// </summary>
    private Quest CreateQuest(QuestData questData)
    {
        var quest = QuestFactory.CreateQuest(questData);
        quest.OnCompleted += ReportCompletedQuest;
        _allQuests.Add(quest);
        quest.Init();
        VaskLogger.Log($"Quest created: {quest.Info.Name}", LogCategoryType.Quest);
        return quest;
    }

    private void ReportCompletedQuest() => OnAnyQuestCompleted?.Invoke();

    private void ResetQuests(List<Quest> quests, QuestLifetime lifetime)
    {
        if (quests.Count > 0)
        {
            VaskLogger.Log($"Resetting {lifetime} quests: {quests.Count}", LogCategoryType.Quest);
            quests.ForEach(RemoveQuest); // removal replaces the lists instead of changing them
        }
    }

    /// <summary>
    /// Quests with any other lifetime stay in _allQuests only. New lists are made each time, so one
    /// fetched earlier keeps its old contents.
    /// </summary>
    private void RefreshQuestLists()
    {
        DailyQuests = _allQuests.FindAll(static quest => quest.Lifetime == QuestLifetime.Daily);
        SeasonalQuests = _allQuests.FindAll(static quest => quest.Lifetime == QuestLifetime.Seasonal);
    }
}
