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
            UpgradeType.TimeMachine => IdleStatsPanel.CountRecruits(value) / CountWarriors(),
            UpgradeType.AddWarrior => 1 / CountWarriors(),
            UpgradeType.Evolve => GetPromotion(),
            _ => 0,
        };
    }

    private static float GetIncome() => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin
        ? Stats.GetStat(StatType.Income, StatSourceFlag.All)
        : Stats.GetBaseStat(StatType.Income);

    /// <summary>The crowd with those who will join it on the road.</summary>
    private static float CountWarriors()
    {
        float recruits = LevelManager.Instance.CurrentLevel?.TimeMachineManager is { } machines ? IdleStatsPanel.CountRecruits(machines.WarriorCount + machines.Progress) : 0;
        return recruits + Math.Max(1, GameManager.Instance.PlayerManager?.GetCrowdController().Warriors.Count ?? 1);
    }

    /// <summary>A third of the crowd gains a level.</summary>
    private static float GetPromotion()
    {
        var warriors = GameplayRuntimeConfig.Instance.CurrentEra.WarriorTypeData;
        int level = (int)MathF.Round(Stats.GetStat(StatType.WarriorUpgrade, StatSourceFlag.CrowdOnly));
        float damage = warriors.GetWarriorTypeDamage(level - 1);
        float step = (warriors.GetWarriorTypeDamage(level) - damage) / 3;
        return step / (damage + step * DataManager.Instance.GetSaveableData<PlayerData>().GetPromotedThirds());
    }
}
