using Game.Data;
using Game.Player;

namespace Game.Levels.Screens;

/// <summary>Estimates what the next level of an upgrade is worth, so that the player can compare it with the others.</summary>
internal static class UpgradeGain
{
    private static StatsCalculator Stats => StatsCalculator.Instance;

    /// <summary>The growth of the power as a share, or of the income from the currency that pays for upgrades.</summary>
    public static float Get(UpgradeCardDataSettings upgrade, int nextLevel)
    {
        float value = upgrade.GetIncreaseValue(nextLevel);
        return upgrade.data.upgradeType switch
        {
            UpgradeType.FireRate => value / Stats.GetBaseStat(StatType.FireRate),
            UpgradeType.Range => value / Stats.GetBaseStat(StatType.Range),
            UpgradeType.Income => value / GetIncome(),
            UpgradeType.TimeMachine => GetCrowdGain(recruits: IdleStatsPanel.CountRecruits(value)),
            UpgradeType.AddWarrior => GetCrowdGain(starters: 1),
            UpgradeType.Evolve => GetCrowdGain(evolutions: 1),
            _ => 0,
        };
    }

    private static float GetIncome() => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin
        ? Stats.GetStat(StatType.Income, StatSourceFlag.All)
        : Stats.GetBaseStat(StatType.Income);

    /// <summary>Counts those who will join on the road, too.</summary>
    private static float GetCrowdGain(float starters = 0, float recruits = 0, int evolutions = 0)
    {
        if (GameManager.Instance.PlayerManager?.GetCrowdController() is not { } crowd || LevelManager.Instance.CurrentLevel?.TimeMachineManager is not { } machines)
        {
            return 0;
        }

        var (now, joining) = (crowd.Warriors.Count, IdleStatsPanel.CountRecruits(machines.WarriorCount + machines.Progress));
        return crowd.CrowdStatsController.GetCrowdDamage(now + starters, joining + recruits, evolutions) / crowd.CrowdStatsController.GetCrowdDamage(now, joining) - 1;
    }
}
