using Game.Player;

namespace Game.Levels;

/// <summary>The look of an era's gates, and how their displayed values convert to upgrade amounts.</summary>
public sealed class GateData
{
    /// <summary>Upgrade amount = gate value / divider. Missing types use a divider of 1.</summary>
    public Dictionary<UpgradeType, float> dividers = [];

    /// <summary>Model name of the posts that cover the plain ones; empty for none.</summary>
    public string GatePoleMesh = "";
}
