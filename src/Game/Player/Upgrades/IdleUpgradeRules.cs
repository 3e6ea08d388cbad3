using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>The levels and prices of idle upgrades.</summary>
public static class IdleUpgradeRules
{
    /// <summary>The sources that count towards Evolve's highest level: all except the hero's items.</summary>
    internal const StatSourceFlag EvolveSources = StatSourceFlag.All - StatSourceFlag.HeroItemBase - StatSourceFlag.HeroItemSet;

    /// <summary>An upgrade's level in the saved game.</summary>
    public static int GetSavedLevel(PlayerData player, UpgradeType type) => type switch
    {
        UpgradeType.FireRate => player.fireRateLevel,
        UpgradeType.Range => player.rangeLevel,
        UpgradeType.Income => player.incomeLevel,
        UpgradeType.TimeMachine => player.TimeMachineLevel,
        UpgradeType.AddWarrior => player.AddPeopleLevel,
        UpgradeType.Evolve => player.EvolveLevel,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>Talents raise it.</summary>
    public static int GetMaxEvolveLevel(UpgradeCardDataSettings evolve) =>
        evolve.data.maxLevel + GetRounded(StatType.WarriorUpgradeMaxLevel, StatSourceFlag.Talents) * PlayerData.EvolvesPerWarriorLevel;

    /// <summary>Evolve ends with the warriors' level, which other features raise too.</summary>
    public static bool IsMaxLevel(UpgradeCardDataSettings upgrade, int level) => upgrade.data.upgradeType == UpgradeType.Evolve
        ? PlayerData.EvolvesPerWarriorLevel * GetRounded(StatType.WarriorUpgrade, EvolveSources) >= GetMaxEvolveLevel(upgrade)
        : upgrade.IsLastLevel(level);

    /// <summary>The price of the level after the given one: tokens once per game level, otherwise the era's currency.</summary>
    public static (CurrencyType Currency, float Amount) GetPrice(UpgradeCardDataSettings upgrade, int level)
    {
        bool isTokenLeft = PlayerData.Current.IdleUpgradeTokenLastUsedToLevelIndex != LevelData.Current.globalLevelIndex;
        int tokens = IdleUpgradeTokenConfig.Current.GetUpgradeTokenConfig(upgrade.data.upgradeType).TokenAmountForUpgrade;
        if (isTokenLeft && CurrencyType.IdleUpgradeToken.CanPay(tokens))
        {
            return (CurrencyType.IdleUpgradeToken, tokens);
        }

        float discount = StatsCalculator.Instance.GetStat(StatType.IdlePriceDiscount, StatSourceFlag.CrowdOnly);
        return (GameplayRuntimeConfig.CurrentEra.IdleCurrencyType, upgrade.GetPriceValue(level + 1) * (1 - discount));
    }

    private static int GetRounded(StatType stat, StatSourceFlag sources) => (int)MathF.Round(StatsCalculator.Instance.GetStat(stat, sources));
}
