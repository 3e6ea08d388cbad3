using Game.App;
using Game.Core;

namespace Game.Pass;

/// <summary>Entry point of the season pass and its quests.</summary>
public sealed class TimelinePassManager : Singleton<TimelinePassManager>
{
    public bool IsActive => false;

    public QuestManager QuestManager { get; } = new();

    public void Init(ConfigurationManager configurationManager) { }

    /// <summary>Updates the season's status for the current date.</summary>
    public void TrySetTimelinePassState() { }
}
