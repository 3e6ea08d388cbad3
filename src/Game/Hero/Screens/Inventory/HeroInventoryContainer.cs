/*
 * Builds the inventory sheet and keeps its filter buttons, marker and list in step with
 * ActiveFilter. Init selects the filter for all items, and a tap on a button goes through
 * EnableFilterContainer, which ignores the current filter. Both end in Activate, which moves the
 * selection and refills the list. Refresh alone updates the list and the dots without changing the
 * filter.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The inventory sheet: the chest and merge buttons, the filter buttons and the list of items.</summary>
public sealed class HeroInventoryContainer : Element
{
    public const float RestHeight = 710;
    private const float FilterPitch = 125;

    private readonly Kit.Panel _filterIndicator = new Kit.Panel("tab_on") { Size = new(FilterPitch - 4, 88) };
    private Tween _indicatorTween;

    public HeroInventoryContainer(HeroTabV2Controller controller)
    {
        Size = new(0, RestHeight);
        Add(new Kit.Panel("panel").Inset(12, 0, 12, -80));
        Add(new Kit.Panel("inset") { Anchor = Anchor.Top, Position = new(0, -12), Size = new(130, 12), HitTest = HitTestMode.None }); // the grip
        MergeButton = Add(new OpenItemMergeDialogButton(controller.HeroTab).At(36, 28, 494, 88));
        GoToChestsButton = Add(new GoToChestsButton().At(550, 28, 494, 88));
        var filters = Add(new Kit.Panel("inset").At(36, 126, 1008, 96));
        filters.Add(_filterIndicator);
        ItemFilterType[] filterTypes = [ItemFilterType.All, ItemFilterType.ItemSet, .. HeroShortcuts.SlotTypes.Select(static slot => slot.AsItemFilterType())];
        foreach (var (index, filter) in filterTypes.Index())
        {
            // Centers the row on x 0: with 8 filters, index 0 sits at -3.5 * 125 = -437.5 and
            // index 7 at 437.5. The 2f keeps the half that integer division would drop.
            var position = new Vector2((index - (filterTypes.Length - 1) / 2f) * FilterPitch, 0);
            FilterButtons[filter] = filters.Add(new InventoryFilterButton(filter) { Position = position, OnClick = () => EnableFilterContainer(filter) });
        }

        List = Add(new InventoryList(controller) { Anchor = Anchor.FillTop, Position = new(0, -HeroPanelScrollRect.TabAreaPadding) });
    }

    public OpenItemMergeDialogButton MergeButton { get; }

    public GoToChestsButton GoToChestsButton { get; }

    public Dictionary<ItemFilterType, InventoryFilterButton> FilterButtons { get; } = [];

    public InventoryList List { get; }

    public ItemFilterType ActiveFilter { get; private set; }

    public Action? OnInventoryContainerActivated { get; init; }

    /// <summary>
    /// Calls Activate directly, because EnableFilterContainer would do nothing if ActiveFilter
    /// already held this value.
    /// </summary>
    public void Init() => Activate(ItemFilterType.All);

    public void EnableFilterContainer(ItemFilterType filter)
    {
        if (filter != ActiveFilter)
        {
            Activate(filter);
        }
    }

    public void Refresh(bool isAnimated = false)
    {
        List.Show(ActiveFilter, isAnimated);
        foreach (var (filter, button) in FilterButtons)
        {
            // The open filter never shows a dot, since its items are in view.
            button.ToggleIndicator(filter != ActiveFilter && InventorySection.HasNewItems(filter));
        }
    }

    private void Activate(ItemFilterType filter)
    {
        // Deselecting comes first, so activating the current filter again still ends with it
        // selected. ActiveFilter needs a button even before the first call, or this lookup throws.
        FilterButtons[ActiveFilter].SetFilterView(false);
        ActiveFilter = filter;
        FilterButtons[filter].SetFilterView(true);
        _indicatorTween.Kill();
        // Starts from wherever the killed tween left the marker, so quick taps don't make it jump.
        _indicatorTween = Tween.To(_filterIndicator, static marker => marker.Position.X, static (marker, x) => marker.Position = new(x, 0), FilterButtons[filter].Position.X, 0.3f)
            .Ease(Ease.OutBack);
        // Raised when ActiveFilter is already new but the list still shows the old items.
        OnInventoryContainerActivated?.Invoke();
        Refresh(isAnimated: true);
    }
}
