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
            UpgradeType.FireRate => GetPowerGain(new(ShotShare: value / Stats.GetBaseStat(StatType.FireRate))),
            UpgradeType.Range => GetPowerGain(new(ShotShare: value / PlayerData.Current.GetRangeInEra())),
            UpgradeType.Income => value / GetIncome(),
            UpgradeType.TimeMachine => GetPowerGain(new(Recruits: CrowdPower.CountRecruits(value))),
            UpgradeType.AddWarrior => GetPowerGain(new(Starters: nextLevel - level)),
            UpgradeType.Evolve => GetPowerGain(new(Evolutions: nextLevel - level)),
            _ => 0,
        };
    }

    /// <summary>What the player will see of the purchase in the next run, in two words.</summary>
    public static string Describe(UpgradeCardDataSettings upgrade, int level, int nextLevel) => upgrade.data.upgradeType switch
    {
        UpgradeType.FireRate => "Faster",
        UpgradeType.Range => GameManager.Instance.PlayerManager?.GetPlayerShooterController().IsInitialRangeAtMaximum == true ? "Stronger" : "Farther",
        UpgradeType.Income => EarnsCoins ? "Coins" : "Diamonds",
        UpgradeType.TimeMachine => "Fuller",
        UpgradeType.AddWarrior => $"+{nextLevel - level} people",
        UpgradeType.Evolve => nextLevel - level < 3 ? $"{nextLevel - level} in 3 up" : "All up",
        _ => "",
    };

    /// <summary>Without the blessing, which raises the upgrade as much as the rest.</summary>
    private static float GetIncome() => EarnsCoins
        ? Stats.GetStat(StatType.Income, StatSourceFlag.All & ~StatSourceFlag.Blessing)
        : Stats.GetBaseStat(StatType.Income);

    private static float GetPowerGain(CrowdGrowth growth) =>
        CrowdPower.Calculate() is > 0 and var power ? CrowdPower.Calculate(growth) / power - 1 : 0;
}
