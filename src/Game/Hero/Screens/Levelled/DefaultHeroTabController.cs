/*
 * Fills the tab of levelled items and decides when its slots and indicators call for attention.
 * Build creates the hero display, the chests and the stats panel; OnTabFocus initialises the
 * latter two before RefreshViews draws the slots. Item events and slot clicks call Invalidate, and
 * a click marks its slot in _seenSlots until later news removes the mark. The set lives only in
 * memory, so a new controller starts with no slot seen.
 */
using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>The hero screen of levelled items: the hero and the boosts of his items above the chests.</summary>
public sealed class DefaultHeroTabController(HeroTab heroTab) : BaseHeroTabController(heroTab)
{
    private const float ChestsBottom = 40;

    /// <summary>The slots that were opened since their last news.</summary>
    private readonly HashSet<HeroItemSlotType> _seenSlots = [];
    private PlayerStatsPanel _playerStatsPanel = null!;

    public ChestContainer Chests { get; private set; } = null!;

    public HeroItemInventoryDialog InventoryDialog => HeroTab.GetDialog<HeroItemInventoryDialog>();

    public override void SubscribeEvents()
    {
        HeroItemController.OnHeroItemCollected += HeroItemCollected;
        HeroItemController.OnHeroItemSlotChanged += change => Announce(change.Item);
        HeroItemController.OnHeroItemInspected += _ => Invalidate();
    }

    public override void Build()
    {
        // Display comes first because the stats line is added to it; its bottom inset leaves room
        // for the chests and 24 units above them.
        Display = Add(new HeroDisplayContainer(this).Inset(0, 0, 0, ChestsBottom + ChestContainer.Height + 24));
        Chests = Add(new ChestContainer { Anchor = Anchor.Bottom, Position = new(0, ChestsBottom) });
        _playerStatsPanel = Display.AddStatsLine(new PlayerStatsPanel(StatSourceFlag.HeroItemBase | StatSourceFlag.HeroItemCrowd));
        _playerStatsPanel.StatsButton.Clicked += InitItemBoostsInfoPanel;
    }

    public override void OnTabFocus()
    {
        _playerStatsPanel.Init();
        Chests.Init();
        RefreshViews();
    }

    public override void OnTabUnfocus() => _playerStatsPanel.Exit();

    public override void InitItemBoostsInfoPanel() => HeroTab.GetDialog<HeroItemBoostsInfoDialog>().Init();

    public override void OnItemSlotClicked(HeroItemSlotType slotType)
    {
        // Must precede Invalidate, so that a redraw finds the slot seen and drops its indicator.
        _seenSlots.Add(slotType);
        InventoryDialog.Init(slotType);
        Invalidate();
    }

    public override bool ShouldEnableIndicator() =>
        ChestPurchase.IsAffordable(ChestData.Common) || ChestPurchase.IsAffordable(ChestData.Rare) || SlotTypes.Any(IsSlotMarked);

    /// <summary>
    /// Unlike ShouldEnableIndicator, this ignores _seenSlots, so opening a slot does not clear it.
    /// </summary>
    public override bool ShouldEnablePanelIndicator() => Items.IsAnyItemUpgradeable() || SlotTypes.Any(IsWaitingForItem)
        || ChestPurchase.GetKeyCount(ChestData.Common) + ChestPurchase.GetKeyCount(ChestData.Rare) > 0;

    protected override void RefreshViews()
    {
        _playerStatsPanel.UpdateStats();
        foreach (var (slotType, slot) in Display.ItemSlots)
        {
            // A saved key that the catalogue does not know is drawn as an empty slot.
            if (SavedItems.TryGetEquippedItemSavedData(slotType, out var record) && Catalogue.GetItem(record.ItemKey) is { } item)
            {
                slot.ShowItem(item.Rarity.UiColor, item.ItemSprite);
            }
            else
            {
                slot.ShowEmpty();
            }

            slot.ToggleIndicator(IsSlotMarked(slotType));
        }
    }

    private static bool IsWaitingForItem(HeroItemSlotType slotType) => !SavedItems.IsAnyItemEquippedForSlot(slotType) && SavedItems.IsAnyItemUnlockedForSlot(slotType);

    private static bool HasNews(HeroItem item) => Items.IsNewUnlock(item) || Items.IsUpgradeable(item);

    /// <summary>
    /// A seen slot is unmarked whatever it holds. Otherwise a slot is marked if nothing is worn
    /// there while an item is unlocked, or if one of its items is new or upgradeable.
    /// </summary>
    private bool IsSlotMarked(HeroItemSlotType slotType) =>
        !_seenSlots.Contains(slotType) && (IsWaitingForItem(slotType) || SavedItems.GetAllDataForSlot(slotType).Exists(static data => HasNews(data.Item)));

    /// <summary>Only the first copy and the copy that completes a level are news.</summary>
    private void HeroItemCollected(HeroItem item)
    {
        // The count is tested for equality, not for at least: if a level needs 10 copies, the
        // tenth removes the seen mark, while the eleventh leaves it standing.
        if (SavedItems.TryGetSavedData(item.ItemKey, out var record)
            && (record is { NewUnlock: true, CollectedCount: 0 } || record.CollectedCount == Catalogue.GetItemCountToLevelUp(record.Level)))
        {
            _seenSlots.Remove(item.ItemSlotType);
        }

        Invalidate();
    }

    private void Announce(HeroItem item)
    {
        _seenSlots.Remove(item.ItemSlotType);
        Invalidate();
    }
}
