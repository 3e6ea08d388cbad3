namespace Game;

/// <summary>Greets the player in a new era.</summary>
public sealed class EraUnlockPanel() : UnlockPanel(State.EraUnlock, "NEW ERA!")
{
    protected override Era CompletedEra => RuntimeConfig.LastCompletedEra;

    protected override string Subtitle => $"Timeline {LevelData.timelineIndex + 1}";

    protected override string RewardName => "era_completed";

    protected override EnergySource EnergySource => EnergySource.EraComplete;
}
