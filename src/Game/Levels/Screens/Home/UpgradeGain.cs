using Game.Data;
using Game.Player;

namespace Game.Levels.Screens;

/// <summary>Estimates what the next purchase of an upgrade is worth, so that the player can compare it with the others.</summary>
internal static class UpgradeGain
{
    private static StatsCalculator Stats => StatsCalculator.Instance;

    /// <summary>False in hard eras.</summary>
    private static bool EarnsCoins => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin;

    /// <summary>The growth of the power as a share, or of the income from the currency that pays for upgrades.</summary>
    public static float Get(UpgradeCardDataSettings upgrade, int level, int nextLevel)
    {
        float value = upgrade.GetIncreaseValue(level, nextLevel);
        return upgrade.data.upgradeType switch
        {
            UpgradeType.Income => value / GetIncome(),
            _ => 0,
        };
    }

    /// <summary>What the player will see of the purchase in the next run, in two words.</summary>
    public static string Describe(UpgradeCardDataSettings upgrade, int level, int nextLevel) => upgrade.data.upgradeType switch
    {
        UpgradeType.FireRate => "Faster",
        UpgradeType.Range => "Farther",
        UpgradeType.Income => EarnsCoins ? "Coins" : "Diamonds",
        UpgradeType.TimeMachine => GetMachineGrowth(upgrade.GetIncreaseValue(level, nextLevel)).Warriors is > 0 and var recruits ? $"+{recruits} each" : "Fuller",
        UpgradeType.AddWarrior => $"+{nextLevel - level} people",
        UpgradeType.Evolve => nextLevel - level < 3 ? $"{nextLevel - level} in 3 up" : "All up",
        _ => "",
    };

    private static (int Warriors, float Growth) GetMachineGrowth(float thresholds) =>
        LevelManager.Instance.CurrentLevel?.TimeMachineManager.CalculateGrowth(thresholds) ?? default;

    /// <summary>Without the blessing, which raises the upgrade as much as the rest.</summary>
    private static float GetIncome() => EarnsCoins
        ? Stats.GetStat(StatType.Income, StatSourceFlag.All & ~StatSourceFlag.Blessing)
        : Stats.GetBaseStat(StatType.Income);
}
