/*
 * Joins the hero display, stats line, set label and inventory into one screen. Item events only
 * call Invalidate; the base's Update then refreshes the dot and, if the tab is shown, calls
 * RefreshViews. Chests take a direct path to the dot through _hasNews, which overrides the general
 * rule until the next visit. OnTabFocus uses views that Build creates, so Build must come first.
 */
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>The hero screen of rarity items: the hero and his stats above the inventory sheet.</summary>
public sealed class HeroTabV2Controller(HeroTab heroTab) : BaseHeroTabController(heroTab)
{
    private HeroStatsLabel _stats = null!;
    private ItemSetLabel _itemSetLabel = null!;

    /// <summary>What the last chest says about the tab's dot, until the next visit; null without one.</summary>
    private bool? _hasNews;

    public HeroInventoryContainer Inventory { get; private set; } = null!;

    public override void SubscribeEvents()
    {
        HeroItemV2Controller.OnHeroItemCollected += _ => Invalidate();
        HeroItemV2Controller.OnHeroItemSlotChanged += _ => Invalidate();
        HeroItemV2Controller.OnHeroItemInspected += _ => Invalidate();
        HeroManager.Instance.ChestV2Controller.OnChestUnlocked += ChestUnlocked;
        // Starts as true or null, not false: without new items the dot must still follow the
        // general rule in ShouldEnableIndicator.
        _hasNews = Catalogue.HeroItemsV2.Exists(ItemsV2.IsNewUnlockAnyRarity) ? true : null;
    }

    public override void Build()
    {
        var page = Add(new HeroPanelScrollRect().Inset(0, 0, 0, -32)); // reaches under the navigation bar
        // The bottom inset keeps the display clear of the inventory sheet at its resting height,
        // with a gap of 16.
        Display = page.ScrollableParent.Add(new HeroDisplayContainer(this).Inset(0, 0, 0, HeroInventoryContainer.RestHeight + 16));
        _stats = Display.AddStatsLine(new HeroStatsLabel(InitItemBoostsInfoPanel));
        // At 112 the label sits just above the stats line, which is 108 high.
        _itemSetLabel = Display.Add(new ItemSetLabel(InitItemSetInspector) { Anchor = Anchor.Bottom, Position = new(0, 112) });
        Inventory = new HeroInventoryContainer(this) { OnInventoryContainerActivated = page.ResetHeight };
        // The list is passed as a function, so it is looked up at each call and not fixed here.
        page.Setup(Inventory, () => Inventory.List);
        Inventory.List.HeightChanged += page.TrySnapToTip;
    }

    public override void OnTabFocus()
    {
        // The visit uses up the chest's news; from now on the dot follows the general rule again.
        _hasNews = null;
        _stats.Init();
        Inventory.Init();
        RefreshWornItems();
    }

    public override void OnTabUnfocus() => _stats.Exit();

    public override void InitItemBoostsInfoPanel() => HeroTab.GetDialog<HeroOverallInfoDialog>().Init();

    public override void OnItemSlotClicked(HeroItemSlotType slotType)
    {
        // A filled slot opens its item, while an empty one filters the inventory to the items that
        // would fit it.
        if (SavedItemsV2.GetEquipped(slotType) is { } pair)
        {
            InitItemV2Inspector(pair, true);
        }
        else
        {
            Inventory.EnableFilterContainer(slotType.AsItemFilterType());
        }
    }

    /// <param name="equippedViewStatus">True if the tapped tile showed the pair as worn.</param>
    public void InitItemV2Inspector(ItemQualityPair pair, bool equippedViewStatus)
    {
        // Does nothing for an item that the save doesn't list, so the dialog isn't opened for it.
        if (SavedItemsV2.IsExists(pair.Item.ItemKey))
        {
            HeroTab.GetDialog<HeroItemV2InspectDialog>().Init(this, pair, equippedViewStatus);
        }
    }

    public void InitItemSetInspector(HeroItemSet itemSet) => HeroTab.GetDialog<HeroItemSetInspectDialog>().Init(this, itemSet);

    /// <summary>
    /// Only null falls through to the general rule. After a chest with nothing new or mergeable
    /// _hasNews is false, and the dot stays off even if an empty slot could be filled.
    /// </summary>
    public override bool ShouldEnableIndicator() => _hasNews ?? (ItemsV2.IsAnyItemMergeable() || SlotTypes.Any(IsWaitingForItem));

    public override bool ShouldEnablePanelIndicator() => ItemsV2.IsAnyItemMergeable();

    protected override void RefreshViews()
    {
        Inventory.Refresh();
        RefreshWornItems();
    }

    /// <summary>
    /// An empty slot counts only when an unlocked item could fill it, so a new player isn't sent to
    /// slots he has nothing for.
    /// </summary>
    private static bool IsWaitingForItem(HeroItemSlotType slotType) =>
        !SavedItemsV2.IsAnyItemEquippedForSlot(slotType) && SavedItemsV2.IsAnyItemUnlockedForSlot(slotType);

    /// <summary>Refreshes the dot at once: chests are opened in the shop, where this tab is inactive and gets no update.</summary>
    private void ChestUnlocked(ChestData chest, List<ItemQualityPair> items, bool isMany)
    {
        // Overwrites the answer of the chest before, so the dot speaks for the latest one.
        _hasNews = items.Exists(static pair => ItemsV2.IsNewUnlock(pair) || ItemsV2.IsMergeable(pair));
        HeroTab.RefreshIndicator();
    }

    /// <summary>
    /// Runs on focus as well as on refresh, because changes made while the tab was hidden skip
    /// RefreshViews. A slot's dot means a new item if it is filled, and an available item if it is
    /// empty.
    /// </summary>
    private void RefreshWornItems()
    {
        _itemSetLabel.RefreshLabel();
        foreach (var (slotType, slot) in Display.ItemSlots)
        {
            if (SavedItemsV2.GetEquipped(slotType) is { } pair)
            {
                slot.ShowItem(pair.Rarity.UiColor, pair.Item.ItemSprite);
                slot.ToggleIndicator(ItemsV2.IsNewUnlock(pair));
            }
            else
            {
                slot.ShowEmpty();
                slot.ToggleIndicator(IsWaitingForItem(slotType));
            }
        }
    }
}
