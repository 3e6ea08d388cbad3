namespace Game;

/// <summary>How much each evolve upgrade needs.</summary>
public sealed class EvolveThresholdData
{
    public List<int> EvolveThresholdsPerUpgrade = [];

    /// <summary>Beyond the table its last entry counts.</summary>
    public int GetEvolveThresholdForUpgrade(int level) => EvolveThresholdsPerUpgrade.GetItemInRange(level);

    public int GetTotalThreshold() => EvolveThresholdsPerUpgrade.Sum();
}
