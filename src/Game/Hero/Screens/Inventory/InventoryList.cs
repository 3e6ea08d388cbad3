/*
 * Lays out one filter's cards as light cells and gives pooled views only to the cells near the
 * visible part of the page. Show rebuilds the cells through PlaceCells when the filter or the
 * saved counts have changed, then RefreshViews refills the views in use and ShowVisibleCells
 * releases and hands out views. Afterwards Update repeats only that last step when the page has
 * moved. Cells and views are tied together by the cell index, so a rebuild must be followed by a
 * refill.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>The cards of one filter. The list is as tall as all of them, but only cards on screen have a view.</summary>
public sealed class InventoryList : Element
{
    /// <summary>Keeps a damaged count from exhausting memory.</summary>
    public const int MaxCopiesShown = 999;

    private const int Columns = 5, SetColumns = 6;
    private const float Width = 1010, Left = 35, HeaderHeight = 68, Gap = 10, BottomSpace = 80;

    private readonly HeroTabV2Controller _controller;
    private readonly List<Cell> _cells = [];
    /// <summary>
    /// Keyed by the index in _cells. A view is either here and active or in _freeViews and
    /// inactive; both kinds stay children of the list.
    /// </summary>
    private readonly Dictionary<int, InventoryItemView> _shownViews = [];
    private readonly Stack<InventoryItemView> _freeViews = new(capacity: 128);
    private readonly Dictionary<HeroItemSet, ItemSetInventoryView> _headers = [];
    private readonly Kit.Text _emptyText = new Kit.Text("Nothing here yet").At(140, 110, 800, 80);
    private float _shownBottom;
    private ItemFilterType _filter;
    /// <summary>
    /// Starts true so that the first Show builds the cells even if its filter equals the default
    /// value of _filter.
    /// </summary>
    private bool _hasNewCounts = true;

    public InventoryList(HeroTabV2Controller controller)
    {
        _controller = controller;
        Add(_emptyText);
    }

    public event Action? HeightChanged;

    /// <summary>
    /// Null while the first cell has no view, as when the list is empty or scrolled far down.
    /// </summary>
    public InventoryItemView? FirstCard => _shownViews.GetValueOrDefault(0);

    /// <summary>The distance from the list's top to the bottom edge of the page.</summary>
    private float VisibleBottom => ((Element)Parent!).Size.Y - HeroPanelScrollRect.TabAreaPadding;

    public void Show(ItemFilterType filter, bool isAnimated)
    {
        if (_hasNewCounts || filter != _filter)
        {
            (_hasNewCounts, _filter) = (false, filter);
            PlaceCells(filter);
        }

        // Needed before ShowVisibleCells, which walks only the current cells and leaves existing
        // views as they are: views past the end of a shortened list are released here and the rest
        // refilled.
        RefreshViews();
        ShowVisibleCells();
        if (!isAnimated)
        {
            HeightChanged?.Invoke();
            return;
        }

        foreach (var (index, view) in _shownViews)
        {
            view.PlayInitAnimation(index);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HeroItemV2SaveController.OnHeroItemDataChanged += ItemDataChanged;
    }

    protected override void OnDestroyed()
    {
        HeroItemV2SaveController.OnHeroItemDataChanged -= ItemDataChanged;
        base.OnDestroyed();
    }

    protected override void Update()
    {
        if (_shownBottom != VisibleBottom)
        {
            ShowVisibleCells();
        }
    }

    private static void Fill(InventoryItemView view, Cell cell)
    {
        view.CenterAt(cell.Center.X, cell.Center.Y).LocalScale = new(cell.Scale);
        if (cell.Pair is { } pair)
        {
            // Copies of one card share the same pair, so only the first of a run carries the
            // equipped mark.
            view.SetView(pair, cell.IsFirstCopy && ItemsV2.IsEquipped(pair), ItemsV2.IsNewUnlock(pair));
        }
        else
        {
            view.ShowPlaceholder(cell.MissingItem?.ItemSprite);
        }
    }

    private float AddHeader(HeroItemSet set, float y)
    {
        if (!_headers.TryGetValue(set, out var header))
        {
            header = _headers[set] = Add(new ItemSetInventoryView(set) { OnClick = () => _controller.InitItemSetInspector(set) });
        }

        header.At(Left + 4, y, Width - 8, HeaderHeight).Active = true;
        return y + HeaderHeight + Gap / 2;
    }

    /// <summary>
    /// Only marks the cells as stale; the next Show rebuilds them, so a burst of changes costs one
    /// rebuild.
    /// </summary>
    private void ItemDataChanged(HeroItemV2 item) => _hasNewCounts = true;

    private void PlaceCells(ItemFilterType filter)
    {
        _cells.Clear();
        foreach (var header in _headers.Values)
        {
            header.Active = false;
        }

        float y = Gap;
        foreach (var section in InventorySection.Of(filter))
        {
            y = AddCells(section, filter == ItemFilterType.ItemSet, section.ItemSet == null ? y : AddHeader(section.ItemSet, y));
        }

        _emptyText.Active = _cells.Count == 0;
        Size = new(0, y + BottomSpace);
    }

    private void RefreshViews()
    {
        foreach (var header in _headers.Values)
        {
            header.RefreshLabel();
        }

        // Release removes entries during this loop, which Dictionary permits for Remove in current
        // .NET.
        foreach (int index in _shownViews.Keys)
        {
            if (index >= _cells.Count)
            {
                Release(index);
            }
            else
            {
                Fill(_shownViews[index], _cells[index]);
            }
        }
    }

    /// <summary>Returns the y below the section's last row.</summary>
    private float AddCells(InventorySection section, bool showsMissingItems, float top)
    {
        var cards = section.Cards;
        // InventorySection.Of leaves out sets without a card, so placeholders appear only in sets
        // with at least one owned item.
        var missing = showsMissingItems ? ItemSets.GetItemSetItems(section.ItemSet!).Except(cards.Select(static pair => pair.Item)).ToList() : [];
        int columns = showsMissingItems ? SetColumns : Columns;
        int count = cards.Count + missing.Count;
        // Five columns give a pitch of 1010 / 5 = 202 and a cell scale of 1; six give about 168.3
        // and 5/6, so the cards shrink along with the pitch.
        float pitch = Width / columns;
        for (int i = 0; i < count; i++)
        {
            var center = new Vector2(Left + (i % columns + 0.5f) * pitch, top + (i / columns + 0.5f) * pitch);
            var cell = new Cell(center, (float)Columns / columns);
            _cells.Add(i < cards.Count
                ? cell with { Pair = cards[i], IsFirstCopy = i == 0 || cards[i - 1] != cards[i] }
                : cell with { MissingItem = missing[i - cards.Count] });
        }

        // Rounds up to whole rows: 7 cards in 5 columns make (7 + 4) / 5 = 2 rows, so the result
        // is 2 * 202 + 10 = 414 below top.
        return top + (count + columns - 1) / columns * pitch + Gap;
    }

    private void ShowVisibleCells()
    {
        _shownBottom = VisibleBottom;
        // Leaves a margin of one Side above and below, since the test uses centres and a card
        // partly on the page must keep its view.
        float from = _shownBottom - _controller.ActualSize.Y - InventoryItemView.Side;
        float to = _shownBottom + InventoryItemView.Side;
        for (int i = 0; i < _cells.Count; i++)
        {
            if (_cells[i].Center.Y < from || _cells[i].Center.Y > to)
            {
                Release(i);
            }
            else if (!_shownViews.ContainsKey(i))
            {
                var view = _shownViews[i] = _freeViews.TryPop(out var free) ? free : Add(new InventoryItemView { Picked = _controller.InitItemV2Inspector });
                view.Active = true;
                Fill(view, _cells[i]);
            }
        }
    }

    private void Release(int index)
    {
        if (_shownViews.Remove(index, out var view))
        {
            view.Active = false;
            _freeViews.Push(view);
        }
    }

    private readonly record struct Cell(Vector2 Center, float Scale, ItemQualityPair? Pair = null, bool IsFirstCopy = false, HeroItemV2? MissingItem = null);
}
