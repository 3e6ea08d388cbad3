using Engine;

namespace Game;

/// <summary>What the gates of an era look like, and how much of their number the player gets.</summary>
public sealed class GateData
{
    /// <summary>The upgrade is the gate's number divided by this; types that are missing divide by 1.</summary>
    public Dictionary<UpgradeType, float> dividers = [];
    public Color PositiveColor = Color.Hex("#3E8EF0");
    public Color NegativeColor = Color.Hex("#E5484D");
    public Color NeutralColor = Color.Hex("#8E96A3");
}
