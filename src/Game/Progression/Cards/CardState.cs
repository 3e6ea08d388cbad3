using Game.Integration;

namespace Game.Progression;

internal sealed class CardState : IPlayerState
{
    public Dictionary<string, Func<EventValue>> Values => new()
    {
        ["purchased_card_count"] = static () => CardSavedList.Current.PurchasedCardCount,
    };
}
