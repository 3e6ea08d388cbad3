/*
 * Supplies the values that UnlockPanel's shared flow reads when a whole timeline is completed; the
 * era paid for is that timeline's last.
 */
using Game.Data;
using Game.Levels;

namespace Game.Ui;

/// <summary>Shown when a new timeline is unlocked.</summary>
[UIScreen(ScreenLayer.Panels, State.TimelineUnlock)]
public sealed class TimelineUnlockPanel() : UnlockPanel("NEW TIMELINE!")
{
    protected override Era CompletedEra => RuntimeConfig.LastCompletedTimeline.GetLastEra();

    /// <summary>
    /// The index counts from zero and belongs to the timeline now current, so it equals the number
    /// of the one before: index 1 reads "Timeline 1 Completed".
    /// </summary>
    protected override string Subtitle => $"Timeline {LevelData.timelineIndex} Completed";

    protected override string RewardName => "timeline_completed";

    protected override EnergySource EnergySource => EnergySource.TimelineComplete;
}
