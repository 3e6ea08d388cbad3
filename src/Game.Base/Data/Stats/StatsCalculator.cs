using System.Globalization;
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>
/// Combines the bonuses of all registered stat sources. Nothing is cached:
/// every query reads the sources and the saved game.
/// </summary>
public sealed class StatsCalculator : Singleton<StatsCalculator>
{
    private static readonly HostEvent<Action<StatChangeParams>> _statChange = new();

    private readonly List<BaseStatsController> _statsControllers = [];

    /// <summary>Raised when any source changes.</summary>
    public static event Action<StatChangeParams> OnStatChange { add => _statChange.Add(value); remove => _statChange.Remove(value); }

    public void RegisterStatController(BaseStatsController controller)
    {
        _statsControllers.Add(controller);
        controller.OnStatChange += OnAnySourceStatChanged;
    }

    public void RegisterStatControllers(IEnumerable<BaseStatsController> controllers)
    {
        foreach (var controller in controllers)
        {
            RegisterStatController(controller);
        }
    }

    /// <summary>The stat's base multiplier plus the bonuses of all sources in the mask.</summary>
    public float GetStatMultiplier(StatType statType, StatSourceFlag mask)
    {
        float multiplier = GetStatBaseMultiplier(statType);
        foreach (var controller in _statsControllers)
        {
            if ((controller.StatSourceFlag & mask) != 0)
            {
                multiplier += controller.GetStat(statType);
            }
        }

        return multiplier;
    }

    /// <summary>The final value: saved base * multiplier for fire rate and range, saved base + multiplier for amounts.</summary>
    public float GetStat(StatType statType, StatSourceFlag mask)
    {
        float multiplier = GetStatMultiplier(statType, mask);
        if (!PlayerData.Current.TryGetStat(statType, out float saved))
        {
            return multiplier;
        }

        return statType is StatType.Income or StatType.AddWarrior or StatType.WarriorUpgrade ? saved + multiplier : saved * multiplier;
    }

    /// <summary>Rolls against a chance stat. A chance of 0 never succeeds.</summary>
    public bool RollChance(StatType chance, StatSourceFlag mask = StatSourceFlag.All) => Rng.Shared.NextFloat() < GetStat(chance, mask);

    /// <summary>Unlike <see cref="RollChance"/>, also succeeds when the roll equals the chance.</summary>
    public bool RollChanceInclusive(StatType chance) => Rng.Shared.NextFloat() <= GetStat(chance, StatSourceFlag.All);

    /// <summary>The damage bonus that counts only in the given game mode.</summary>
    public float GetGameModeDamageMultiplier(GameMode gameMode, StatSourceFlag mask) => gameMode switch
    {
        GameMode.Battle => GetStatMultiplier(StatType.BattleDamageMultiplier, mask),
        GameMode.Dungeon => GetStatMultiplier(StatType.DungeonDamageMultiplier, mask),
        GameMode.Tower => GetStatMultiplier(StatType.TowerDamageMultiplier, mask),
        _ => 0,
    };

    public float GetBaseStat(StatType statType) => PlayerData.Current.TryGetStat(statType, out float saved) ? saved : 0;

    public float GetStatBaseMultiplier(StatType statType) => statType
        is StatType.FireRate or StatType.Range or StatType.Damage or StatType.LevelEndCoinMultiplier or StatType.LevelEndDiamondMultiplier
        ? 1
        : 0;

    public void OnAnySourceStatChanged(StatChangeParams change)
    {
        _statChange.Listeners?.Invoke(change);
        VaskLogger.Log(
            $"<color=white>{change.StatType}</color> changed <color={(change.Value > 0 ? "green" : "red")}>" +
            $"{change.Value.ToString(CultureInfo.InvariantCulture)}</color> for <color=white>{change.StatSourceFlag}</color>",
            LogCategoryType.Data);
    }
}
