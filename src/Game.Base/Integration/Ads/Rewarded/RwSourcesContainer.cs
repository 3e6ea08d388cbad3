using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>
/// The rewarded ad placements that the base and the run need, each loaded on first access.
/// Features read their own with <see cref="Tables.Get"/>.
/// </summary>
public sealed class RwSourcesContainer
{
    public static RwSourcesContainer Current { get; } = new();

    public RWAdSource AddDiamond => Get("ads/add_diamond");

    public RWAdSource AddBattleTicket => Get("ads/battle_ticket");

    public RWAdSource DungeonTicket => Get("ads/dungeon_ticket");

    public RWAdSource TowerTicket => Get("ads/tower_ticket");

    /// <summary>Multiplies a run's earnings by the result of the level-end wheel.</summary>
    public RWAdSource MultiplyCurrency => Get("ads/multiply_currency");

    public RWAdSource AddEnergy => Get("ads/add_energy");

    /// <summary>Used by the energy purchase popup.</summary>
    public RWAdSource AddEnergyV2 => Get("ads/add_energy_v2");

    public RWAdSource AddWarrior => Get("ads/add_warrior");

    /// <summary>Null if the currency has no rewarded placement.</summary>
    public RWAdSource? GetCurrencyRwAdSource(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.Diamond => AddDiamond,
        CurrencyType.BattleTicket => AddBattleTicket,
        CurrencyType.DungeonTicket => DungeonTicket,
        CurrencyType.TowerTicket => TowerTicket,
        _ => null,
    };

    private static RWAdSource Get(string table) => Tables.Get<RWAdSource>(table);
}
