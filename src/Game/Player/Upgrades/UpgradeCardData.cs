using Game.Data;

namespace Game.Player;

/// <summary>The price and value curves of one idle upgrade.</summary>
public sealed class UpgradeCardData
{
    public UpgradeType upgradeType;

    /// <summary>The last level that can be bought.</summary>
    public int maxLevel;

    /// <summary>Price increase per level.</summary>
    public List<IncreaseByLevelData> priceIncreaseConfig = [];

    /// <summary>Stat increase per level.</summary>
    public List<IncreaseByLevelData> valueIncreaseConfig = [];
}
