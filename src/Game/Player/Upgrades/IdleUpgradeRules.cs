using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>The highest level and the price of idle upgrades.</summary>
public static class IdleUpgradeRules
{
    /// <summary>The sources that count towards Evolve's highest level: all except the hero's items.</summary>
    internal const StatSourceFlag EvolveSources = StatSourceFlag.All - StatSourceFlag.HeroItemBase - StatSourceFlag.HeroItemSet;

    /// <summary>Purchases of Evolve for one level of the warriors.</summary>
    private const int EvolveStepCount = 3;

    /// <summary>The last level that can be bought. Talents raise it for Evolve.</summary>
    public static int GetMaxLevel(UpgradeCardDataSettings upgrade) => upgrade.data.upgradeType == UpgradeType.Evolve
        ? upgrade.data.maxLevel + GetRounded(StatType.WarriorUpgradeMaxLevel, StatSourceFlag.Talents) * EvolveStepCount
        : upgrade.data.maxLevel;

    /// <summary>Evolve ends with the warriors' level, which other features raise too.</summary>
    public static bool IsMaxLevel(UpgradeCardDataSettings upgrade, int level) => upgrade.data.upgradeType switch
    {
        UpgradeType.Evolve => EvolveStepCount * GetRounded(StatType.WarriorUpgrade, EvolveSources) >= GetMaxLevel(upgrade),
        _ => level >= GetMaxLevel(upgrade),
    };

    /// <summary>The price of the purchase after the given level: tokens once per game level, otherwise the era's currency.</summary>
    public static (CurrencyType Currency, float Amount) GetPrice(UpgradeCardDataSettings upgrade, int level)
    {
        bool isTokenLeft = PlayerData.Current.IdleUpgradeTokenLastUsedToLevelIndex != LevelData.Current.globalLevelIndex;
        int tokens = IdleUpgradeTokenConfig.Current.GetUpgradeTokenConfig(upgrade.data.upgradeType).TokenAmountForUpgrade;
        if (isTokenLeft && CurrencyType.IdleUpgradeToken.CanPay(tokens))
        {
            return (CurrencyType.IdleUpgradeToken, tokens);
        }

        float discount = StatsCalculator.Instance.GetStat(StatType.IdlePriceDiscount, StatSourceFlag.CrowdOnly);

        // Range outlives its era, but its price begins anew with the others.
        int keptLevels = upgrade.data.upgradeType == UpgradeType.Range ? Math.Min(level - 1, PlayerData.Current.KeptRangeLevels) : 0;
        int paidLevels = upgrade.GetNextLevel(level) - keptLevels;
        return (GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType, MathF.Round(upgrade.GetPriceValue(paidLevels) * (1 - discount)));
    }

    private static int GetRounded(StatType stat, StatSourceFlag sources) => (int)MathF.Round(StatsCalculator.Instance.GetStat(stat, sources));
}
