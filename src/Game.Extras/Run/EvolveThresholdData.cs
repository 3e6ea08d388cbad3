using Game.Core;

namespace Game.Extras;

/// <summary>The threshold of each evolve upgrade.</summary>
public sealed class EvolveThresholdData
{
    public List<int> EvolveThresholdsPerUpgrade = [];

    /// <summary>Levels past the end of the table use the last entry.</summary>
    public int GetEvolveThresholdForUpgrade(int level) => EvolveThresholdsPerUpgrade.GetItemInRange(level);

    public int GetTotalThreshold() => EvolveThresholdsPerUpgrade.Sum();
}
