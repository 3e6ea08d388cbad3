/*
 * Supplies the values that UnlockPanel's shared flow reads when one era is completed.
 */
using Game.Data;
using Game.Levels;

namespace Game.Ui;

/// <summary>Shown when a new era is unlocked.</summary>
[UIScreen(ScreenLayer.Panels, State.EraUnlock)]
public sealed class EraUnlockPanel() : UnlockPanel("NEW ERA!")
{
    protected override Era CompletedEra => RuntimeConfig.LastCompletedEra;

    /// <summary>
    /// The index counts from zero, so index 0 reads "Timeline 1".
    /// </summary>
    protected override string Subtitle => $"Timeline {LevelData.timelineIndex + 1}";

    protected override string RewardName => "era_completed";

    protected override EnergySource EnergySource => EnergySource.EraComplete;
}
