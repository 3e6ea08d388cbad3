/*
 * Debug actions that act on the running timeline pass. Each goes through the Pass property, which
 * is null while no pass is active, so the action then does nothing.
 */
using Game.Debugging;

namespace Game.Pass;

public sealed class TimelinePassSimulationOptions() : VaskOptions("Timeline Pass")
{
    /// <summary>
    /// Looked up again on each use, so a pass that starts or ends later is noticed.
    /// </summary>
    private static TimelinePassManager? Pass => TimelinePassManager.Instance.IsTimelinePassActive ? TimelinePassManager.Instance : null;

    public void LogActiveDailyQuests() => Pass?.LogActiveDailyQuests();

    public void LogActiveSeasonalQuests() => Pass?.LogActiveSeasonalQuests();

    public void Add500Experience() => Pass?.AddExperience(500, null, "debug");

    public void CompleteAllQuests()
    {
        Pass?.QuestManager.DailyQuests.ForEach(static quest => quest.Complete());
        Pass?.QuestManager.SeasonalQuests.ForEach(static quest => quest.Complete());
    }

    public void LogSortedQuests() => Pass?.LogSortedQuests();

    public void RerollQuest() => Pass?.TimelinePassDailyController.RerollQuest();
}
