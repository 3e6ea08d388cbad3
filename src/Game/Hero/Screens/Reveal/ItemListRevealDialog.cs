using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Presents many items one after another in a scrolling list, the commonest first. Only the first screenful is animated.</summary>
public abstract class ItemListRevealDialog<TView> : ItemRevealDialog
    where TView : ItemAnimationView, new()
{
    private const int Columns = 4;
    private const float CellSide = 220, MaxHeight = 1400, CenterY = -50, MaxScale = 2;

    private readonly Kit.CardGrid<TView> _grid;
    private List<ItemQualityPair> _items = [];
    private bool _isOpening;

    protected ItemListRevealDialog(UIColor color, string title)
        : base(color, title)
    {
        // The list is a child of the tap area, so that a tap on the list continues too.
        _grid = ExitButton!.Add(new Kit.CardGrid<TView>(Columns, new(CellSide), static () => new(), ShowItem) { Anchor = Anchor.Center });
    }

    public override bool IsAnimationPlaying => _grid.Cells.Exists(static view => view.IsAnimationPlaying);

    public void Init(IEnumerable<ItemQualityPair> items)
    {
        _items = [.. items.OrderBy(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemSlotType)];
        int rows = (_items.Count + Columns - 1) / Columns;
        float pitch = CellSide + _grid.Spacing;
        float height = rows * pitch + 2 * _grid.Padding;

        // A long list ends in half a row, which shows that it scrolls. A single short row is centred and enlarged.
        float scale = Math.Clamp(Columns / (_items.Count + 0.2f), 1, MaxScale);
        _grid.LocalScale = new(scale);
        _grid.Size = new(1000, height > MaxHeight ? MaxHeight - pitch / 2 : height);
        _grid.Position = new(Math.Max(0, Columns - _items.Count) * pitch / 2 * scale, CenterY);
        _grid.Show(0);
        Init();
        _isOpening = true;
        _grid.Show(_items.Count);
        _isOpening = false;
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
    }

    protected override void CompleteAnimation() => _grid.Cells.ForEach(static view => view.CompleteAnimation());

    private void ShowItem(TView view, int index) => view.Init(_items[index], _isOpening ? index : null);
}
