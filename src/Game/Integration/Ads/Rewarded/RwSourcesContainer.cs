using Engine;

namespace Game;

/// <summary>The places in the game that offer a reward for a video. Features that have their own keep those themselves.</summary>
[Table]
public sealed class RwSourcesContainer
{
    public RWAdSource AddDiamond = null!;
    public RWAdSource AddBattleTicket = null!;
    public RWAdSource DungeonTicket = null!;
    public RWAdSource TowerTicket = null!;

    /// <summary>After a level: what the wheel chose, times what the run brought.</summary>
    public RWAdSource MultiplyCurrency = null!;
    public RWAdSource AddEnergy = null!;

    /// <summary>In the popup that sells energy.</summary>
    public RWAdSource AddEnergyV2 = null!;
    public RWAdSource AddWarrior = null!;
    public RWAdSource CommonChest = null!;
    public RWAdSource DamageBlessing = null!;
    public RWAdSource IncomeBlessing = null!;
    public RWAdSource QuestReroll = null!;
    public RWAdSource AddPickaxe = null!;
    public RWAdSource AddDynamite = null!;
    public RWAdSource AddDrill = null!;

    public static RwSourcesContainer Current => Tables.Get<RwSourcesContainer>("rewarded_ads");

    /// <summary>Null for what no video pays.</summary>
    public RWAdSource? GetCurrencyRwAdSource(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.Diamond => AddDiamond,
        CurrencyType.BattleTicket => AddBattleTicket,
        CurrencyType.DungeonTicket => DungeonTicket,
        CurrencyType.TowerTicket => TowerTicket,
        _ => null,
    };
}
