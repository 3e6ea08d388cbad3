/*
 * Shows one item set with its progress, bonuses and a card for each piece. Init stores the set,
 * draws everything, starts the card animations and then subscribes to slot and inspection events,
 * each of which redraws the whole dialog. Exit ends the subscriptions. A tap on a card goes to the
 * controller's item inspector.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>An item set: its bonuses, how many pieces are worn, and the best held copy of each piece.</summary>
public sealed class HeroItemSetInspectDialog : DialogBase
{
    private const int Columns = 3;
    private const float CardSide = 240, CardPitch = 264, CardsTop = 270;

    private readonly Kit.Text _progressText = new Kit.Text(size: 92).At(20, 20, 220, 180);
    private readonly Kit.Text _bonusesText = new Kit.Text(size: 38) { Align = Anchor.Left }.At(260, 20, 600, 180);
    private readonly List<InventoryItemView> _itemViews = [];
    private HeroTabV2Controller _controller = null!;
    private HeroItemSet _itemSet = null!;

    public HeroItemSetInspectDialog()
        : base("", UIColor.Purple, 960, 980)
    {
        Window.Body.Add(new Kit.Panel("panel_dark") { Children = [_progressText, _bonusesText] }.At(0, 24, 880, 226));
    }

    public void Init(HeroTabV2Controller controller, HeroItemSet itemSet)
    {
        (_controller, _itemSet) = (controller, itemSet);
        // Removing a handler that isn't there does nothing, so this is harmless on the first call
        // and prevents double subscription if Init runs again without an Exit.
        Unsubscribe();
        Init();
        RefreshVisuals();
        // Passes each card's index so that the cards rise one after another; later redraws don't
        // replay this.
        foreach (var (index, view) in _itemViews.Index())
        {
            view.PlayInitAnimation(index);
        }

        HeroItemV2Controller.OnHeroItemSlotChanged += OnHeroItemSlotChanged;
        HeroItemV2Controller.OnHeroItemInspected += OnHeroItemInspected;
    }

    public override void Exit()
    {
        Unsubscribe();
        base.Exit();
    }

    private void Unsubscribe()
    {
        HeroItemV2Controller.OnHeroItemSlotChanged -= OnHeroItemSlotChanged;
        HeroItemV2Controller.OnHeroItemInspected -= OnHeroItemInspected;
    }

    private void OnHeroItemSlotChanged(HeroItemV2SlotChangeParams change) => RefreshVisuals();

    private void OnHeroItemInspected(ItemQualityPair pair) => RefreshVisuals();

    private void RefreshVisuals()
    {
        var display = StatsDisplayConfig.Current;
        var (worn, needed) = ItemSets.GetItemSetProgress(_itemSet);
        Window.Title.Text = _itemSet.Name.ToUpperInvariant();
        _progressText.Text = $"{worn}/{needed}\n{"Equipped".SizeByPercentage(40)}";
        // Pale blue marks an incomplete set; the value color appears once worn reaches needed.
        _progressText.Color = worn < needed ? Kit.PaleBlue : display.ValueColor;
        _bonusesText.Text = string.Join("\n", _itemSet.StatModifications.Select(stat => display.GetStatText(stat.StatType, stat.Value)));
        var items = ItemSets.GetItemSetItems(_itemSet);
        // AddItemView creates the card for an index and ShowPiece fills it from the item at the
        // same index.
        _itemViews.ShowItems(items.Count, AddItemView, (view, index) => ShowPiece(view, items[index]));
    }

    private InventoryItemView AddItemView(int index)
    {
        var (row, column) = Math.DivRem(index, Columns);
        // Binds to the controller held at this moment, so Init must set it before the first
        // RefreshVisuals.
        var view = new InventoryItemView(CardSide) { Picked = _controller.InitItemV2Inspector };
        // Centers three columns on x 440: index 4 is row 1, column 1, which gives x 440 and y 270
        // + 1.5 * 264 = 666, while index 0 gives 176 and 402.
        return Window.Body.Add(view.CenterAt(440 + (column - 1) * CardPitch, CardsTop + (row + 0.5f) * CardPitch));
    }

    private static void ShowPiece(InventoryItemView view, HeroItemV2 item)
    {
        // Without a held copy there is no pair, and the card becomes a faded hint that a tap
        // ignores.
        if (GetBestPair(item) is { } pair)
        {
            view.SetView(pair, ItemsV2.IsEquipped(pair), ItemsV2.IsNewUnlock(pair) || ItemsV2.IsMergeable(pair));
        }
        else
        {
            view.ShowPlaceholder(item.ItemSprite);
        }
    }
}
