using Game.Core;
using Game.Debugging;

namespace Game.Pass;

public sealed class TimelinePassSimulationOptions() : VaskOptions("Timeline Pass")
{
    private static TimelinePassManager? Pass => TimelinePassManager.Instance.IsTimelinePassActive ? TimelinePassManager.Instance : null;

    public void LogActiveDailyQuests() => LogQuests("daily", Pass?.QuestManager.DailyQuests ?? []);

    public void LogActiveSeasonalQuests() => LogQuests("seasonal", Pass?.QuestManager.SeasonalQuests ?? []);

    public void Add500Experience() => Pass?.AddExperience(500, null, "debug");

    public void CompleteAllQuests()
    {
        Pass?.QuestManager.DailyQuests.ForEach(static quest => quest.Complete());
        Pass?.QuestManager.SeasonalQuests.ForEach(static quest => quest.Complete());
    }

    private static void LogQuests(string lifetime, List<Quest> quests)
    {
        VaskLogger.Log($"active {lifetime} quests count:{quests.Count}", LogCategoryType.Quest);
        quests.ForEach(static quest => VaskLogger.Log(quest.ToString(), LogCategoryType.Quest));
    }
}
