using Game.Data;

namespace Game.Player;

/// <summary>The idle upgrades of an era.</summary>
public sealed class IdlePanelData
{
    public Dictionary<UpgradeType, UpgradeCardDataSettings> Upgrades = [];

    /// <summary>The range levels that players usually bring along from earlier eras.</summary>
    public int UsualKeptRangeLevels;

    /// <summary>The range in seconds, before bonuses, that players usually have in the middle of the era.</summary>
    public float UsualRange = PlayerData.DefaultRange;
}
