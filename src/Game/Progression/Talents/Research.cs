/*
 * Wraps one research record and writes every change straight into it, so lists that hold the same
 * record see the change. It only keeps the status and the times; ResearchController moves
 * researches between queues and raises the events.
 */
using Game.Core;

namespace Game.Progression;

/// <summary>The timer that raises a talent by one level.</summary>
public sealed class Research(ResearchPersistentData data)
{
    public ResearchPersistentData Data => data;

    public SerializableGuid TalentKey => data.TalentKey;

    public DateTime StartTime => data.StartTime;

    public DateTime EndTime => data.EndTime;

    public float SecondsLeft => (float)Countdown.Until(data.EndTime).Left.TotalSeconds;

    public bool IsActive() => data.Status == ResearchStatus.Active;

    public bool ShouldComplete() => IsActive() && Countdown.Until(data.EndTime).IsOver;

    public void Start() => SetStatus(ResearchStatus.Active, "Research started!");

    public void Complete() => SetStatus(ResearchStatus.Completed, "Research completed!");

    public void SpeedUp(float seconds)
    {
        // Only the end moves, possibly into the past. An end at 12:00 becomes 11:30 after 1800
        // seconds, and the caller then has to check ShouldComplete.
        data.EndTime = data.EndTime.AddSeconds(-seconds);
        VaskLogger.Log($"Research speeding up: {seconds} seconds.", LogCategoryType.Talents);
    }

    private void SetStatus(ResearchStatus status, string message)
    {
        data.Status = status;
        VaskLogger.Log(message, LogCategoryType.Talents);
    }
}
