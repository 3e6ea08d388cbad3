using Game.Data;
using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Hero;

/// <summary>The analytics events of the hero's items and chests.</summary>
public static class HeroAnalyticsEvents
{
    extension(OmbreluxLogger logger)
    {
        public void HeroItemPurchased(int itemCount, RarityQuality rarityQuality) =>
            logger.Send("hero_item_purchased", $"{PlayerKeys} unique_item_count:int rarity:text", itemCount, rarityQuality.ToString());

        public void HeroItemUpgraded(int itemCount) => logger.Send("hero_item_upgraded", $"{PlayerKeys} unique_item_count:int", itemCount);

        public void ChestOpened(string chestName) => logger.Send("chest_opened", $"{PlayerKeys} chest_name:text", chestName);

        public void HeroItemMerged(RarityQuality rarityQuality) => logger.Send("hero_item_merged", $"{PlayerKeys} rarity:text", rarityQuality.ToString());

        public void HeroItemSetActivated(string itemSetName) => logger.Send("hero_item_set_activated", $"{PlayerKeys} item_set_name:text", itemSetName);
    }
}
