using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>The levels, prices and gains of one idle upgrade in one era.</summary>
public sealed class UpgradeCardDataSettings : BaseRemoteSO<UpgradeCardData>
{
    /// <summary>The sources that count towards Evolve's highest level: all except the hero's items.</summary>
    internal const StatSourceFlag EvolveSources = StatSourceFlag.All - StatSourceFlag.HeroItemBase - StatSourceFlag.HeroItemSet;

    public float GetIncreaseValue(int level) => IncreaseByLevelData.GetIncreaseValue(data.valueIncreaseConfig, level);

    public bool IsLastLevel(int level) => level >= data.maxLevel;

    /// <summary>Evolve ends with the warriors' level, which other features raise too.</summary>
    public bool IsMaxLevel(int level) => data.upgradeType == UpgradeType.Evolve
        ? PlayerData.EvolvesPerWarriorLevel * GetRounded(StatType.WarriorUpgrade, EvolveSources) >= GetMaxEvolveLevel()
        : IsLastLevel(level);

    /// <summary>Talents raise it.</summary>
    public int GetMaxEvolveLevel() =>
        data.maxLevel + GetRounded(StatType.WarriorUpgradeMaxLevel, StatSourceFlag.Talents) * PlayerData.EvolvesPerWarriorLevel;

    /// <summary>What the player pays for the level after the given one: tokens once per game level, otherwise the era's currency.</summary>
    public (CurrencyType Currency, float Amount) GetPrice(int level)
    {
        bool isTokenLeft = PlayerData.Current.IdleUpgradeTokenLastUsedToLevelIndex != LevelData.Current.globalLevelIndex;
        int tokens = IdleUpgradeTokenConfig.Current.GetUpgradeTokenConfig(data.upgradeType).TokenAmountForUpgrade;
        if (isTokenLeft && CurrencyType.IdleUpgradeToken.CanPay(tokens))
        {
            return (CurrencyType.IdleUpgradeToken, tokens);
        }

        float discount = StatsCalculator.Instance.GetStat(StatType.IdlePriceDiscount, StatSourceFlag.CrowdOnly);
        return (GameplayRuntimeConfig.CurrentEra.IdleCurrencyType, GetPriceValue(level + 1) * (1 - discount));
    }

    /// <summary>The sum of the price increases up to the level. Levels past the table cost only the last row's value.</summary>
    public float GetPriceValue(int level) =>
        IncreaseByLevelData.GetCumulativeValue(data.priceIncreaseConfig, level, returnLastValueWhenMissing: true);

    private static int GetRounded(StatType stat, StatSourceFlag sources) => (int)MathF.Round(StatsCalculator.Instance.GetStat(stat, sources));
}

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

/// <summary>The idle upgrades of an era.</summary>
public sealed class IdlePanelData
{
    public Dictionary<UpgradeType, UpgradeCardDataSettings> Upgrades = [];
}

/// <summary>Idle upgrade prices in tokens.</summary>
[Table]
public sealed class IdleUpgradeTokenConfig
{
    public List<UpgradeTokenConfig> TokenConfigs = [];

    public static IdleUpgradeTokenConfig Current => Tables.Get<IdleUpgradeTokenConfig>("player/idle_upgrade_tokens");

    public UpgradeTokenConfig GetUpgradeTokenConfig(UpgradeType upgradeType) => TokenConfigs.First(config => config.UpgradeType == upgradeType);
}

public sealed class UpgradeTokenConfig
{
    public UpgradeType UpgradeType;
    public int TokenAmountForUpgrade = 1;
}
