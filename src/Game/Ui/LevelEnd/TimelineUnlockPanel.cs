namespace Game;

/// <summary>Greets the player in a new timeline.</summary>
public sealed class TimelineUnlockPanel() : UnlockPanel(State.TimelineUnlock, "NEW TIMELINE!")
{
    protected override Era CompletedEra => RuntimeConfig.LastCompletedTimeline.GetLastEra();

    protected override string Subtitle => $"Timeline {LevelData.timelineIndex} Completed";

    protected override string RewardName => "timeline_completed";

    protected override EnergySource EnergySource => EnergySource.TimelineComplete;
}
