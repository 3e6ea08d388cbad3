using Game.Data;
using Game.Player;

namespace Game.Levels.Screens;

/// <summary>Estimates what the next purchase of an upgrade is worth, so that the player can compare it with the others.</summary>
internal static class UpgradeGain
{
    private static StatsCalculator Stats => StatsCalculator.Instance;

    /// <summary>The growth of the power as a share, or of the income from the currency that pays for upgrades.</summary>
    public static float Get(UpgradeCardDataSettings upgrade, int level, int nextLevel)
    {
        float value = upgrade.GetIncreaseValue(level, nextLevel);
        return upgrade.data.upgradeType switch
        {
            UpgradeType.FireRate => GetPowerGain(new(ShotShare: value / Stats.GetBaseStat(StatType.FireRate))),
            UpgradeType.Range => GetPowerGain(new(ShotShare: value / Stats.GetBaseStat(StatType.Range))),
            UpgradeType.Income => value / GetIncome(),
            UpgradeType.TimeMachine => GetPowerGain(new(Recruits: IdleStatsPanel.CountRecruits(LevelManager.Instance.CurrentLevel?.TimeMachineManager.CalculateGrowth(value) ?? 0))),
            UpgradeType.AddWarrior => GetPowerGain(new(Starters: nextLevel - level)),
            UpgradeType.Evolve => GetPowerGain(new(Evolutions: nextLevel - level)),
            _ => 0,
        };
    }

    /// <summary>Without the blessing, which raises the upgrade as much as the rest.</summary>
    private static float GetIncome() => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin
        ? Stats.GetStat(StatType.Income, StatSourceFlag.All & ~StatSourceFlag.Blessing)
        : Stats.GetBaseStat(StatType.Income);

    private static float GetPowerGain(CrowdGrowth growth) =>
        IdleStatsPanel.CalculateTotalDamage() is > 0 and var power ? IdleStatsPanel.CalculateTotalDamage(growth) / power - 1 : 0;
}
