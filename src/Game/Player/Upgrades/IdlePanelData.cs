namespace Game.Player;

/// <summary>The idle upgrades of an era.</summary>
public sealed class IdlePanelData
{
    public Dictionary<UpgradeType, UpgradeCardDataSettings> Upgrades = [];
}
