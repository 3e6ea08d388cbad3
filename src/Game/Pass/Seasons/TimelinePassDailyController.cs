using Game.Core;

namespace Game.Pass;

/// <summary>Replaces the daily quests when a quest day ends.</summary>
public sealed class TimelinePassDailyController(QuestManager questManager, TimelinePassScheduler scheduler, TimelinePassConfig config)
{
    private const int NormalQuestCount = 3, PremiumQuestCount = 1;

    public event Action? OnDayChanged;

    public void TryCreateNewDailyQuests()
    {
        if (scheduler.IsDailyOutdated())
        {
            CreateDailyQuests();
        }
    }

    public void CreateDailyQuests()
    {
        questManager.ResetDailyQuests();
        scheduler.ResetDaily();
        questManager.CreateQuestsFromConfigs(
            [.. Draw(NormalQuestCount, config.DailyQuestCollection, isPremium: false), .. Draw(PremiumQuestCount, config.PremiumDailyQuestCollection, isPremium: true)]);
        OnDayChanged?.Invoke();
    }

    /// <summary>Rerolls the first daily quest, for debugging.</summary>
    public void RerollQuest()
    {
        if (questManager.DailyQuests is [var quest, ..])
        {
            questManager.RerollQuest(quest);
            VaskLogger.Log($"{quest.Info.Name} is rerolled.", LogCategoryType.Quest);
        }
    }

    private static IEnumerable<QuestCreationData> Draw(int count, QuestCollection collection, bool isPremium) =>
        TimelinePassManager.CreateQuestCreationDatas(GetUniqueRandomQuestConfigs(count, collection), QuestLifetime.Daily, TimelinePassScheduler.Now, isPremium);

    private static List<QuestConfig> GetUniqueRandomQuestConfigs(int questCount, QuestCollection questCollection)
    {
        var picks = new List<QuestConfig>();
        while (picks.Count < questCount)
        {
            picks.Add(QuestManager.GetRandomQuestConfig(questCollection.QuestConfigs, pick => !picks.Contains(pick) && !pick.QuestInfo.IsFeatureLocked));
        }

        return picks;
    }
}
