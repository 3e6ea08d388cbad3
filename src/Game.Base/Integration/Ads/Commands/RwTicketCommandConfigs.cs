using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>Grants one ticket for a side mode.</summary>
public abstract class RwTicketCommandConfig(CurrencyType ticket) : RwAdCommandConfig
{
    public override IRwCommand GetCommand(Element? sourceRect) => new RwCurrencyCommand(ticket, 1);
}

public sealed class RwPlayBattleCommandConfig() : RwTicketCommandConfig(CurrencyType.BattleTicket);

public sealed class RwPlayDungeonCommandConfig() : RwTicketCommandConfig(CurrencyType.DungeonTicket);

public sealed class RwTowerTicketCommandConfig() : RwTicketCommandConfig(CurrencyType.TowerTicket);
