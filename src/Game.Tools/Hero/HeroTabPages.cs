/*
 * Defines gallery pages of the hero tab for two item systems, chosen by the remote value
 * use_item_sets. At turns item sets on and seeds items by quality, while Levelled turns them off
 * and seeds items that level up. Both hand the page's action and the seeding method to
 * NavigationPages.OnTab, with null for a page that shows an empty inventory. The actions open a
 * filter, an inspector or a stats panel, and some add more gear first. The casts to
 * HeroTabV2Controller hold only with item sets on, so those actions belong to At pages.
 */
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;

namespace Game.Tools;

/// <summary>The hero tab and its dialogs, for both item generations.</summary>
internal sealed class HeroTabPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        At("tab"),
        At("tab-empty"),
        At("tab-sets", static tab => ((HeroTabV2Controller)tab.Controller).Inventory.EnableFilterContainer(ItemFilterType.ItemSet)),
        At("tab-many", ScrollThroughManyItems),
        At("inspect", static tab => tab.Controller.OnItemSlotClicked(HeroItemSlotType.Weapon)),
        At("inspect-other", InspectOtherWeapon),
        At("inspect-set", static tab => ((HeroTabV2Controller)tab.Controller).InitItemSetInspector(HeroItemConfig.Current.ItemSets[1])),
        At("stats", static tab => tab.Controller.InitItemBoostsInfoPanel()),
        At("tab-filter-empty", static tab => tab.Controller.OnItemSlotClicked(HeroItemSlotType.Ring)),
        At("stats-empty", static tab => tab.Controller.InitItemBoostsInfoPanel()),
        At("inspect-mythic", static tab => WearMythicSet(tab).OnItemSlotClicked(HeroItemSlotType.Weapon)),
        At("stats-mythic", static tab => WearMythicSet(tab).InitItemBoostsInfoPanel()),
        Levelled("tab"),
        Levelled("inventory", static tab => tab.Controller.OnItemSlotClicked(HeroItemSlotType.Weapon)),
        Levelled("inspect", InspectFirstWeapon),
        Levelled("chest", static _ => HeroManager.Instance.ChestController.CollectItems(ChestData.Rare)) with { SettleSeconds = 2.8f },
        Levelled("inspect-max", InspectMaxedWeapon),
        Levelled("inventory-empty", static tab => tab.Controller.OnItemSlotClicked(HeroItemSlotType.Ring), isEmpty: true),
        Levelled("boosts", static tab => tab.Controller.InitItemBoostsInfoPanel()),
    ];

    /// <summary>
    /// The name decides the seeding: one that ends with "-empty", such as "stats-empty", gets no
    /// items. Renaming a page can therefore change what it shows.
    /// </summary>
    private static GalleryPage At(string name, Action<HeroTab>? open = null) => new($"hero-{name}")
    {
        Progress = (1, 3, 3),
        Remote = new() { ["use_item_sets"] = "true" },
        Script = () => NavigationPages.OnTab(open, name.EndsWith("-empty", StringComparison.Ordinal) ? null : CollectRarityItems),
    };

    /// <summary>
    /// Unlike in At, the name has no effect on the seeding here; an empty page has to pass isEmpty.
    /// </summary>
    private static GalleryPage Levelled(string name, Action<HeroTab>? open = null, bool isEmpty = false) => new($"hero-levelled-{name}")
    {
        Progress = (1, 3, 3),
        Remote = new() { ["use_item_sets"] = "false" },
        Script = () => NavigationPages.OnTab(open, isEmpty ? null : CollectLevelledItems),
    };

    /// <summary>
    /// Adds 500 copies to the items already seeded. Single throws unless the controller has exactly
    /// one scroll list as a direct child.
    /// </summary>
    private static void ScrollThroughManyItems(HeroTab tab)
    {
        HeroSaves.CollectMany(500);
        tab.Controller.Children.OfType<HeroPanelScrollRect>().Single().ChangeHeight(1500);
    }

    /// <summary>
    /// Returns the controller, so that a page can equip the set and open a dialog in one
    /// expression.
    /// </summary>
    private static BaseHeroTabController WearMythicSet(HeroTab tab)
    {
        HeroSaves.Wear("heroic", RarityQuality.Mythic);
        return tab.Controller;
    }

    /// <summary>
    /// Picks a weapon that isn't worn in any rarity, so that the inspector shows an item other than
    /// the equipped one. First throws if no such weapon exists.
    /// </summary>
    private static void InspectOtherWeapon(HeroTab tab)
    {
        var other = HeroItemConfig.Current.HeroItemsV2.First(static item =>
            item.ItemSlotType == HeroItemSlotType.Weapon && !HeroManager.Instance.ItemV2Controller.IsEquippedAnyRarity(item));
        ((HeroTabV2Controller)tab.Controller).InitItemV2Inspector(HeroSaves.Collect(other, RarityQuality.Common, 1), equippedViewStatus: false);
    }

    /// <summary>
    /// Needs a collected weapon, because index 0 throws on an empty list.
    /// </summary>
    private static void InspectFirstWeapon(HeroTab tab)
    {
        var (item, record) = HeroManager.Instance.ItemSaveController.GetAllDataForSlot(HeroItemSlotType.Weapon)[0];
        tab.GetDialog<HeroItemInspectDialog>().Init(item, record);
    }

    /// <summary>
    /// The record is fetched once, so the loop relies on IncreaseLevel raising the level of that
    /// same object.
    /// </summary>
    private static void InspectMaxedWeapon(HeroTab tab)
    {
        var (item, record) = HeroManager.Instance.ItemSaveController.GetAllDataForSlot(HeroItemSlotType.Weapon)[0];
        while (!item.IsMaxLevel(record.Level))
        {
            HeroManager.Instance.ItemController.IncreaseLevel(item, 0);
        }

        InspectFirstWeapon(tab);
    }

    /// <summary>
    /// Seeds the first 11 items and then every third one. The index is taken before the filter, so
    /// it is the place in the catalogue: item 12 is kept and gets quality 12 % 5 = 2.
    /// </summary>
    private static void CollectRarityItems()
    {
        var rules = HeroManager.Instance.ItemV2Controller;
        var catalogue = HeroItemConfig.Current;
        foreach (var (index, item) in catalogue.HeroItemsV2.Index().Where(static entry => entry.Index < 11 || entry.Index % 3 == 0))
        {
            var pair = new ItemQualityPair(item, (RarityQuality)(index % 5));
            rules.Collect(pair);
            // Items of the second set are also marked as inspected and equipped, and get a Common
            // copy, so that the slots are filled and a spare is left in the inventory.
            if (item.HeroItemSet == catalogue.ItemSets[1])
            {
                rules.Inspected(pair);
                rules.ToggleEquipped(pair);
                rules.Collect(new ItemQualityPair(item, RarityQuality.Common));
            }
        }
    }

    /// <summary>
    /// Collects 4, 3, 2 and 1 copies in turn, so that the items differ in progress: item 5 gets 4 -
    /// 1 = 3 copies. Items 0, 5, 10 and so on are also toggled to equipped.
    /// </summary>
    private static void CollectLevelledItems()
    {
        var rules = HeroManager.Instance.ItemController;
        HeroManager.Instance.TryToUnlockHero();
        foreach (var (index, item) in HeroItemConfig.Current.HeroItems.Index())
        {
            for (int copy = 0; copy < 4 - index % 4; copy++)
            {
                rules.Collect(item);
            }

            if (index % 5 == 0)
            {
                rules.ToggleEquipped(item);
            }
        }
    }
}
