namespace Game;

/// <summary>An idle upgrade in one era.</summary>
public sealed class UpgradeCardDataSettings : BaseRemoteSO<UpgradeCardData>
{
    public float GetIncreaseValue(int level) => IncreaseByLevelData.GetIncreaseValue(data.valueIncreaseConfig, level);

    /// <summary>The price of reaching a level: each level costs more by its row's value. Beyond the table only the last row's value.</summary>
    public float GetPriceValue(int level) =>
        IncreaseByLevelData.GetCumulativeValue(data.priceIncreaseConfig, level, returnLastValueWhenMissing: true);

    public bool IsLastLevel(int level) => level >= data.maxLevel;
}
