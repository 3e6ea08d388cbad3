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
    private const float CellSide = 220, TopY = 650, MaxScale = 2;

    private readonly Kit.CardGrid<TView> _grid;
    private readonly Kit.Text _worth = new(size: 46) { Position = new(0, -764), Size = new(980, 60) };
    private readonly float _maxHeight;
    private bool _isOpening;

    protected ItemListRevealDialog(UIColor color, string title, float maxHeight = 1400)
        : base(color, title)
    {
        _maxHeight = maxHeight;

        // The list is a child of the tap area, so that a tap on the list continues too.
        _grid = ExitButton!.Add(new Kit.CardGrid<TView>(Columns, new(CellSide), static () => new(), ShowItem) { Anchor = Anchor.Center });
        Scene.Add(_worth);
    }

    protected List<ItemQualityPair> Items { get; private set; } = [];

    /// <summary>The line below the list.</summary>
    protected string Worth
    {
        set => _worth.Text = value;
    }

    public override bool IsAnimationPlaying => _grid.Cells.Exists(static view => view.IsAnimationPlaying);

    public void Init(IEnumerable<ItemQualityPair> items)
    {
        Items = [.. items.OrderBy(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemSlotType)];
        int rows = (Items.Count + Columns - 1) / Columns;
        float pitch = CellSide + _grid.Spacing;
        float height = rows * pitch + 2 * _grid.Padding;

        // A long list ends in half a row, which shows that it scrolls. A single short row is centred and enlarged.
        float scale = Math.Clamp(Columns / (Items.Count + 0.2f), 1, MaxScale);
        _grid.LocalScale = new(scale);
        _grid.Size = new(1000, height > _maxHeight ? _maxHeight - pitch / 2 : height);
        _grid.Position = new(Math.Max(0, Columns - Items.Count) * pitch / 2 * scale, TopY - _maxHeight / 2);
        _grid.Show(0);
        Worth = DescribeWorth(Items);
        Init();
        _isOpening = true;
        _grid.Show(Items.Count);
        _isOpening = false;
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
    }

    protected virtual string DescribeWorth(List<ItemQualityPair> items) => "";

    protected override void CompleteAnimation() => _grid.Cells.ForEach(static view => view.CompleteAnimation());

    private void ShowItem(TView view, int index) => view.Init(Items[index], _isOpening ? index : null);
}
