using Engine;
using Game.Core;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>The hero screen of rarity items: the hero and his stats above the inventory sheet.</summary>
public sealed class HeroTabV2Controller(HeroTab heroTab) : BaseHeroTabController(heroTab)
{
    private HeroStatsLabel _stats = null!;
    private ItemSetLabel _itemSetLabel = null!;

    /// <summary>They have a better item since the start or a chest, until the next visit or until the hero wears something else there.</summary>
    private readonly HashSet<HeroItemSlotType> _slotsWithNews = [];

    public HeroInventoryContainer Inventory { get; private set; } = null!;

    public override void SubscribeEvents()
    {
        HeroItemV2Controller.OnHeroItemCollected += _ => Invalidate();
        HeroItemV2Controller.OnHeroItemSlotChanged += SlotChanged;
        HeroItemV2Controller.OnHeroItemInspected += _ => Invalidate();
        HeroManager.Instance.ChestV2Controller.OnChestUnlocked += ChestUnlocked;
        _slotsWithNews.UnionWith(Catalogue.HeroItemsV2.Where(IsNews).Select(static item => item.ItemSlotType));
    }

    public override void Build()
    {
        var page = Add(new HeroPanelScrollRect().Inset(0, 0, 0, -32)); // reaches under the navigation bar
        Display = page.ScrollableParent.Add(new HeroDisplayContainer(this).Inset(0, 0, 0, HeroInventoryContainer.RestHeight + 16));
        _stats = Display.AddStatsLine(new HeroStatsLabel(InitItemBoostsInfoPanel));
        _itemSetLabel = Display.Add(new ItemSetLabel(InitItemSetInspector) { Anchor = Anchor.Bottom, Position = new(0, 112) });
        Inventory = new HeroInventoryContainer(this) { OnInventoryContainerActivated = page.ResetHeight };
        page.Setup(Inventory, () => Inventory.List);
        Inventory.List.HeightChanged += page.TrySnapToTip;
    }

    public override void OnTabFocus()
    {
        _slotsWithNews.Clear();
        _stats.Init();
        Inventory.Init();
        RefreshWornItems();
    }

    public override void OnTabUnfocus() => _stats.Exit();

    public override void InitItemBoostsInfoPanel()
    {
        HeroTab.GetDialog<HeroOverallInfoDialog>().Init();
        Haptics.Tap();
    }

    public override void OnItemSlotClicked(HeroItemSlotType slotType)
    {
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
        if (SavedItemsV2.IsExists(pair.Item.ItemKey))
        {
            HeroTab.GetDialog<HeroItemV2InspectDialog>().Init(this, pair, equippedViewStatus);
            Haptics.Tap();
        }
    }

    public void InitItemSetInspector(HeroItemSet itemSet)
    {
        HeroTab.GetDialog<HeroItemSetInspectDialog>().Init(this, itemSet);
        Haptics.Tap();
    }

    private bool HasBetterGear => _slotsWithNews.Count > 0;

    public override bool ShouldEnableIndicator() => HasBetterGear || ItemsV2.IsAnyItemMergeable() || SlotTypes.Any(IsWaitingForItem);

    public override bool ShouldEnablePanelIndicator() => ItemsV2.IsAnyItemMergeable();

    protected override void RefreshViews()
    {
        Inventory.Refresh();
        RefreshWornItems();
    }

    private static bool IsWaitingForItem(HeroItemSlotType slotType) =>
        !SavedItemsV2.IsAnyItemEquippedForSlot(slotType) && SavedItemsV2.IsAnyItemUnlockedForSlot(slotType);

    /// <summary>Refreshes the dots at once: chests are opened, and their items worn, in the shop, where this tab is inactive and gets no update.</summary>
    private void ChestUnlocked(ChestData chest, List<ItemQualityPair> items, bool isMany)
    {
        var news = items.Where(static pair => IsNews(pair) || GetPowerGain(pair) >= PowerGain.Noticeable);
        _slotsWithNews.UnionWith(news.Select(static pair => pair.Item.ItemSlotType));
        HeroTab.RefreshIndicator();
    }

    private void SlotChanged(HeroItemV2SlotChangeParams change)
    {
        Invalidate();
        if (change.Status == HeroItemSlotChangeStatus.Equip)
        {
            _slotsWithNews.Remove(change.Item.ItemSlotType);
        }

        HeroTab.RefreshIndicator();
    }

    private void RefreshWornItems()
    {
        _itemSetLabel.RefreshLabel();
        foreach (var (slotType, slot) in Display.ItemSlots)
        {
            if (SavedItemsV2.GetEquipped(slotType) is { } pair)
            {
                slot.ShowItem(pair.Rarity.UiColor, pair.Item.ItemSprite);
            }
            else
            {
                slot.ShowEmpty();
            }

            slot.ToggleIndicator(IsWaitingForItem(slotType));
        }
    }
}
