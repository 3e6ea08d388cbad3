using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>The results of merging everything, one after another in a scrolling list.</summary>
public sealed class MergeAllItemsAnimationDialog : MergeResultDialog
{
    private const int Columns = 4;
    private const float DelayBySiblingIndex = 0.04f, CellSide = 220, MaxHeight = 1280;

    private readonly List<MergeItemsAnimationView> _views = [];
    private readonly Kit.CardGrid<MergeItemsAnimationView> _grid;
    private List<ItemQualityPair> _merged = [];
    private bool _isOpening;

    public MergeAllItemsAnimationDialog()
    {
        ExitButton!.Add(new Kit.Rays(1500, 0.25f));

        // The list is a child of the tap area, so that a tap on the list continues too.
        _grid = ExitButton.Add(new Kit.CardGrid<MergeItemsAnimationView>(Columns, new(CellSide), CreateView, ShowMerge) { Anchor = Anchor.Center, Position = new(0, -30) });
    }

    public override bool IsAnimationPlaying => _views.Exists(static view => view.IsAnimationPlaying);

    /// <param name="mergeableItems">The items as they were before each merge.</param>
    public void Init(List<ItemQualityPair> mergeableItems)
    {
        _merged = mergeableItems;
        int rows = (_merged.Count + Columns - 1) / Columns;
        _grid.Size = new(1000, MathF.Min(MaxHeight, rows * (CellSide + _grid.Spacing) + 2 * _grid.Padding));

        // A single short row is centred.
        _grid.Position = new(Math.Max(0, Columns - _merged.Count) * (CellSide + _grid.Spacing) / 2, -30);
        _grid.Show(0);
        Init();
        _isOpening = true;
        _grid.Show(_merged.Count);
        _isOpening = false;
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
    }

    protected override void CompleteAnimation() => _views.ForEach(static view => view.CompleteAnimation());

    private MergeItemsAnimationView CreateView()
    {
        _views.Add(new MergeItemsAnimationView());
        return _views[^1];
    }

    private void ShowMerge(MergeItemsAnimationView view, int index) => view.Init(_merged[index], _isOpening ? 0.1f + DelayBySiblingIndex * index : null);
}
