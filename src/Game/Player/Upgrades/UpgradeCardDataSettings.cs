using Game.Data;

namespace Game.Player;

/// <summary>An idle upgrade's settings for one era.</summary>
public sealed class UpgradeCardDataSettings : BaseRemoteSO<UpgradeCardData>
{
    /// <summary>The level that the next purchase reaches.</summary>
    public int GetNextLevel(int level)
    {
        int levels = data.LevelsPerPurchase.Count == 0 ? 1 : (int)IncreaseByLevelData.GetIncreaseValue(data.LevelsPerPurchase, level + 1);
        return Math.Max(level + 1, Math.Min(level + levels, data.maxLevel));
    }

    /// <summary>How many purchases lead to the level.</summary>
    public int CountPurchases(int level)
    {
        int count = 0;
        for (int reached = 1; reached < level; reached = GetNextLevel(reached))
        {
            count++;
        }

        return count;
    }

    /// <summary>What a purchase adds that leads from one level to another.</summary>
    public float GetIncreaseValue(int level, int targetLevel)
    {
        float sum = 0;
        while (level < targetLevel)
        {
            sum += GetIncreaseValue(++level);
        }

        return sum;
    }

    public float GetIncreaseValue(int level) => IncreaseByLevelData.GetIncreaseValue(data.valueIncreaseConfig, level);

    /// <summary>The sum of the price increases up to the level. Levels past the table cost only the last row's value.</summary>
    public float GetPriceValue(int level) =>
        IncreaseByLevelData.GetCumulativeValue(data.priceIncreaseConfig, level, returnLastValueWhenMissing: true);

    public bool IsLastLevel(int level) => level >= data.maxLevel;
}
