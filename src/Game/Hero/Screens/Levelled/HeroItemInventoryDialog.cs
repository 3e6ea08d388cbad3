/*
 * Lists a slot's collected items in a grid and opens HeroItemInspectDialog for a tapped one. Init
 * and each slot change run RefreshPanel, which reloads _items and shows the grid, whose views Fill
 * sets up by index into that list. The change event is subscribed only between Init and Exit.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The collected levelled items of one slot, by name.</summary>
public sealed class HeroItemInventoryDialog : DialogBase
{
    private const int Columns = 3;

    private readonly Kit.CardGrid<HeroItemView> _grid;
    private readonly Kit.Paragraph _emptyText = new("-", 44) { Anchor = Anchor.Fill };
    private List<(HeroItem Item, ItemSavedData Record)> _items = [];
    private HeroItemSlotType _slotType;

    public HeroItemInventoryDialog()
        : base("", UIColor.Blue, 960, 930)
    {
        _grid = Window.Body.Add(new Kit.CardGrid<HeroItemView>(Columns, HeroItemView.CardSize, CreateView, Fill).Inset(0, 16, 0, 0));
        Window.Body.Add(_emptyText);
    }

    public HeroItemView? FirstCard => _grid.Reveal(0);

    public void Init(HeroItemSlotType slotType)
    {
        Init();
        _slotType = slotType;
        Window.Title.Text = HeroManager.Instance.Config.GetSlotName(slotType);
        RefreshPanel();
        HeroItemController.OnHeroItemSlotChanged -= HeroItemSlotChanged; // the dialog may be open already
        HeroItemController.OnHeroItemSlotChanged += HeroItemSlotChanged;
    }

    public override void Exit()
    {
        HeroItemController.OnHeroItemSlotChanged -= HeroItemSlotChanged;
        base.Exit();
    }

    private void HeroItemSlotChanged(HeroItemSlotChangeParams change) => RefreshPanel();

    private void RefreshPanel()
    {
        _items = [.. HeroShortcuts.SavedItems.GetAllDataForSlot(_slotType).OrderBy(static data => data.Item.ItemName, StringComparer.Ordinal)];
        // Three items fit one row and get 420; a fourth starts a second row and gets 778.
        Window.BodyHeight = _items.Count > Columns ? 778 : 420;
        _emptyText.Active = _items.Count == 0;
        _grid.Show(_items.Count);
    }

    private HeroItemView CreateView()
    {
        var view = new HeroItemView();
        // Captures the view, not an index, so one subscription serves whatever item Fill puts on
        // it later.
        view.Clicked += () => Inspect(view);
        return view;
    }

    private void Fill(HeroItemView view, int index)
    {
        var (item, record) = _items[index];
        view.Init(item, record);
    }

    private void Inspect(HeroItemView view)
    {
        var (item, record) = (view.Item!, view.Record!);
        // Comes before view.Init, so that the card, its NEW tag included, is redrawn from the
        // state after the inspection.
        HeroShortcuts.Items.Inspected(item);
        view.Init(item, record);
        HeroShortcuts.Tab.GetDialog<HeroItemInspectDialog>().Init(item, record);
    }
}
