/*
 * Shows a grid of mergeable pairs and merges one on a tap or all with the button. Init sizes the
 * window and fills the grid; PopulateMergeGroups reloads _mergeables, into which ShowGroup
 * indexes. After a tap the list is loaded again and the dialog exits once it is empty, whereas
 * merging all exits at once.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Lists everything that can be merged, best first. Closes when nothing is left.</summary>
public sealed class HeroItemV2MergeDialog : DialogBase
{
    private const int Columns = 2;
    private const float RowPitch = 222, MaxVisibleRows = 3.6f, HeightWithoutRows = 302;

    private readonly Kit.CardGrid<ItemMergeGroupView> _grid;
    private List<ItemQualityPair> _mergeables = [];
    private bool _isOpening;

    public HeroItemV2MergeDialog()
        : base("MERGE", UIColor.Purple, 940, 1300)
    {
        int count = HeroManager.Instance.ItemConfig.CountToMergeItems;
        Window.Body.Add(new Kit.Text($"TAP {$"{count}".Color(Kit.Gold).SizeByPercentage(125)} MATCHES TO MERGE", 46).At(0, 10, 860, 80));
        var well = Window.Body.Add(new Kit.Panel("inset").Inset(0, 104, 0, 170));
        _grid = well.Add(new Kit.CardGrid<ItemMergeGroupView>(Columns, new(404, 210), () => new(count, MergeItem), ShowGroup).Inset(0, 8, 0, 8));
        MergeAllButton = Window.Body.Add(new Kit.Button(UIColor.Green, "MERGE ALL", 56)
        {
            Anchor = Anchor.Bottom,
            Position = new(0, 10),
            Size = new(480, 136),
            OnClick = MergeAllItems,
        });
    }

    public Kit.Button MergeAllButton { get; }

    private static HeroItemV2Controller Rules => HeroManager.Instance.ItemV2Controller;

    public override void Init()
    {
        base.Init();
        int rows = (Rules.GetAllMergeables().Count + Columns - 1) / Columns;
        // Five pairs make 3 rows and a height of 302 + 3 * 222 = 968; nine make 5 rows, cut to
        // 3.6, so 1101.2. With none, room for one row stays. Later merges do not change the
        // height.
        Window.BodyHeight = HeightWithoutRows + Math.Clamp(rows, 1, MaxVisibleRows) * RowPitch;
        // Groups filled during this call fan out after the fade-in; those filled later, as after a
        // merge, appear fanned out.
        _isOpening = true;
        PopulateMergeGroups();
        _isOpening = false;
    }

    /// <summary>Scrolls to a group and returns it.</summary>
    public ItemMergeGroupView? RevealGroup(int index) => _grid.Reveal(index);

    protected override Sequence PlayFadeIn() => Sequence.Of(this)
        .Append(Window.Frame.SlideTo(Vector2.Zero, FadeDuration).From(new Vector2(Screen.Width, 0)).Ease(Ease.InOutSine))
        .Join(Window.Dimmer.FadeTo(1, FadeDuration / 2).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this)
        .Append(Window.Frame.SlideTo(new(Screen.Width, 0), FadeDuration).Ease(Ease.InOutSine))
        .Join(Window.Dimmer.FadeTo(0, FadeDuration));

    private void ShowGroup(ItemMergeGroupView group, int index) => group.Init(_mergeables[index], _isOpening ? FadeDuration : null);

    private void PopulateMergeGroups()
    {
        _mergeables = [.. Rules.GetAllMergeables().OrderByDescending(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemSlotType)];
        _grid.Show(_mergeables.Count);
    }

    private void MergeItem(ItemMergeGroupView group)
    {
        if (Rules.TryToMergeItem(group.ItemQualityPair))
        {
            // Must come before the list is reloaded, because the animation reads the pair and the
            // positions of the copies from this group, and PopulateMergeGroups may give the group
            // another pair.
            UIManager.Instance.GetDialog<MergeItemAnimationDialog>().Init(group);
        }

        PopulateMergeGroups();
        if (_mergeables.Count == 0)
        {
            Exit();
        }
    }

    private void MergeAllItems()
    {
        // The merging is done before the dialog's Init, which receives only the result.
        UIManager.Instance.GetDialog<MergeAllItemsAnimationDialog>().Init(Rules.MergeAllItems());
        Exit();
    }
}
