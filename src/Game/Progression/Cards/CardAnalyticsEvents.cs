using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Progression;

/// <summary>The analytics events of cards and abilities.</summary>
public static class CardAnalyticsEvents
{
    extension(OmbreluxLogger logger)
    {
        public void CardPurchased() => logger.Send("card_purchased", PlayerKeys);

        public void CardUpgraded(string id, int level) => logger.Send("card_upgraded", $"{PlayerKeys} id:text card_level:double", id, level);

        public void PurchaseAbility() => logger.Send("ability_purchased", PlayerKeys);
    }
}
