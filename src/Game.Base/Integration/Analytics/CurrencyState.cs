/*
 * Gives events the player's diamonds and money, read from the current save each time a value is
 * asked for.
 */
using Game.Data;

namespace Game.Integration;

internal sealed class CurrencyState : IPlayerState
{
    public Dictionary<string, Func<EventValue>> Values => new()
    {
        ["hard_currency"] = static () => Player.Diamond,
        ["soft_currency"] = static () => Player.money,
    };

    private static PlayerData Player => PlayerData.Current;
}
