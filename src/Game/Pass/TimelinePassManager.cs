namespace Game;

/// <summary>The season pass and its quests.</summary>
public sealed class TimelinePassManager : Singleton<TimelinePassManager>
{
    public bool IsActive => false;

    public QuestManager QuestManager { get; } = new();

    public void Init(ConfigurationManager configurationManager) { }

    /// <summary>Bring the season in line with the calendar.</summary>
    public void TrySetTimelinePassState() { }
}
