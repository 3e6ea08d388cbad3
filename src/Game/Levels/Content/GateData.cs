using Game.Player;

namespace Game.Levels;

/// <summary>Converts an era's displayed gate values to upgrade amounts.</summary>
public sealed class GateData
{
    /// <summary>Upgrade amount = gate value / divider. Missing types use a divider of 1.</summary>
    public Dictionary<UpgradeType, float> dividers = [];
}
