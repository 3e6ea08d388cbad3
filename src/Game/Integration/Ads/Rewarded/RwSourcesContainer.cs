using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>
/// The shared rewarded ad placements, each loaded on first access.
/// Features may hold additional placements of their own.
/// </summary>
public sealed class RwSourcesContainer
{
    public static RwSourcesContainer Current { get; } = new();

    public RWAdSource AddDiamond => Get("add_diamond");

    public RWAdSource AddBattleTicket => Get("battle_ticket");

    public RWAdSource DungeonTicket => Get("dungeon_ticket");

    public RWAdSource TowerTicket => Get("tower_ticket");

    /// <summary>Multiplies a run's earnings by the result of the level-end wheel.</summary>
    public RWAdSource MultiplyCurrency => Get("multiply_currency");

    public RWAdSource AddEnergy => Get("add_energy");

    /// <summary>Used by the energy purchase popup.</summary>
    public RWAdSource AddEnergyV2 => Get("add_energy_v2");

    public RWAdSource AddWarrior => Get("add_warrior");

    public RWAdSource CommonChest => Get("common_chest");

    public RWAdSource DamageBlessing => Get("damage_blessing");

    public RWAdSource IncomeBlessing => Get("income_blessing");

    public RWAdSource QuestReroll => Get("quest_reroll");

    public RWAdSource AddPickaxe => Get("add_pickaxe");

    public RWAdSource AddDynamite => Get("add_dynamite");

    public RWAdSource AddDrill => Get("add_drill");

    /// <summary>Null if the currency has no rewarded placement.</summary>
    public RWAdSource? GetCurrencyRwAdSource(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.Diamond => AddDiamond,
        CurrencyType.BattleTicket => AddBattleTicket,
        CurrencyType.DungeonTicket => DungeonTicket,
        CurrencyType.TowerTicket => TowerTicket,
        _ => null,
    };

    private static RWAdSource Get(string name) => Tables.Get<RWAdSource>("ads/" + name);
}
