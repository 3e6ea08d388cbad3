namespace Game;

/// <summary>What one kind of idle upgrade costs and gives.</summary>
public sealed class UpgradeCardData
{
    public UpgradeType upgradeType;

    /// <summary>The last level that can be bought.</summary>
    public int maxLevel;

    /// <summary>What each level costs more than the one before.</summary>
    public List<IncreaseByLevelData> priceIncreaseConfig = [];

    /// <summary>What each level gives.</summary>
    public List<IncreaseByLevelData> valueIncreaseConfig = [];
}
