using Game.Data;

namespace Game.Player;

/// <summary>An idle upgrade's settings for one era.</summary>
public sealed class UpgradeCardDataSettings : BaseRemoteSO<UpgradeCardData>
{
    public float GetIncreaseValue(int level) => IncreaseByLevelData.GetIncreaseValue(data.valueIncreaseConfig, level);

    /// <summary>The sum of the price increases up to the level. Levels past the table cost only the last row's value.</summary>
    public float GetPriceValue(int level) =>
        IncreaseByLevelData.GetCumulativeValue(data.priceIncreaseConfig, level, returnLastValueWhenMissing: true);

    public bool IsLastLevel(int level) => level >= data.maxLevel;
}
