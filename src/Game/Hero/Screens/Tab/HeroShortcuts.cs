using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Short access to the hero's rules, and lookups that his screens share.</summary>
internal static class HeroShortcuts
{
    /// <summary>In the order of the inventory's filters.</summary>
    public static readonly HeroItemSlotType[] SlotTypes =
        [HeroItemSlotType.Weapon, HeroItemSlotType.Helmet, HeroItemSlotType.Armor, HeroItemSlotType.Boot, HeroItemSlotType.Necklace, HeroItemSlotType.Ring];

    public static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    public static HeroItemConfig Catalogue => HeroManager.Instance.ItemConfig;

    public static HeroItemController Items => HeroManager.Instance.ItemController;

    public static HeroItemSaveController SavedItems => HeroManager.Instance.ItemSaveController;

    public static HeroItemV2Controller ItemsV2 => HeroManager.Instance.ItemV2Controller;

    public static HeroItemV2SaveController SavedItemsV2 => HeroManager.Instance.ItemV2SaveController;

    public static HeroItemSetController ItemSets => HeroManager.Instance.ItemSetController;

    public static Sprite GetSlotIcon(HeroItemSlotType slotType) => Catalogue.HeroItemsV2.Find(slotType, static (item, slot) => item.ItemSlotType == slot)!.ItemSprite;

    /// <summary>Null if no copy of the item is held.</summary>
    public static ItemQualityPair? GetBestPair(HeroItemV2 item) =>
        SavedItemsV2.GetHighestUnlockedRarityQuality(item.ItemKey) is var quality and not RarityQuality.Unidentified ? new ItemQualityPair(item, quality) : null;

    /// <summary>Null if the shop can't be opened.</summary>
    public static ShopPanel? GoToShop()
    {
        var navigation = UIManager.Instance.Navigation;
        navigation.SlideTo(NavigationState.Shop);
        return navigation.ActivePanel as ShopPanel;
    }
}
