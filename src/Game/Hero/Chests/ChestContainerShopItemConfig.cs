using Game.Core;
using Game.Offers;

namespace Game.Hero;

/// <summary>The shop entry of the hero's chests. Chests of levelled items are sold in the hero tab instead.</summary>
public sealed class ChestContainerShopItemConfig : BaseShopItemConfig
{
    public override bool ShouldInstantiate => HeroManager.Instance.UseItemSets;

    public override bool HasNotification => CountKeys() > 0;

    /// <returns>0 while the hero is locked.</returns>
    private int CountKeys() => ShouldInstantiate && HeroManager.Instance.IsHeroUnlocked
        ? ChestPurchase.GetKeyCount(ChestData.Common) + ChestPurchase.GetKeyCount(ChestData.Rare)
        : 0;
}
