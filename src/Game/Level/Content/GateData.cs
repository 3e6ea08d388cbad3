namespace Game;

/// <summary>How much of their number the gates of an era give.</summary>
public sealed class GateData
{
    /// <summary>The upgrade is the gate's number divided by this; types that are missing divide by 1.</summary>
    public Dictionary<UpgradeType, float> dividers = [];
}
