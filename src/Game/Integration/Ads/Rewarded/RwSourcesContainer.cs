using Engine;

namespace Game;

/// <summary>
/// The places in the game that offer a reward for a video, each read when it is first asked for.
/// Features that have more of them keep those themselves.
/// </summary>
public sealed class RwSourcesContainer
{
    public static RwSourcesContainer Current { get; } = new();

    public RWAdSource AddDiamond => Get("add_diamond");

    public RWAdSource AddBattleTicket => Get("battle_ticket");

    public RWAdSource DungeonTicket => Get("dungeon_ticket");

    public RWAdSource TowerTicket => Get("tower_ticket");

    /// <summary>After a level: what the wheel chose, times what the run brought.</summary>
    public RWAdSource MultiplyCurrency => Get("multiply_currency");

    public RWAdSource AddEnergy => Get("add_energy");

    /// <summary>In the popup that sells energy.</summary>
    public RWAdSource AddEnergyV2 => Get("add_energy_v2");

    public RWAdSource AddWarrior => Get("add_warrior");

    public RWAdSource CommonChest => Get("common_chest");

    public RWAdSource DamageBlessing => Get("damage_blessing");

    public RWAdSource IncomeBlessing => Get("income_blessing");

    public RWAdSource QuestReroll => Get("quest_reroll");

    public RWAdSource AddPickaxe => Get("add_pickaxe");

    public RWAdSource AddDynamite => Get("add_dynamite");

    public RWAdSource AddDrill => Get("add_drill");

    /// <summary>Null for what no video pays.</summary>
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
