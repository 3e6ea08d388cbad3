using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The reward track. Its rows are the steps, a row for buying the current level, and the extra-reward chest.</summary>
public sealed class PassTab() : TabBase("REWARDS"), IClickFilter
{
    private const float TitleHeight = 70, GlideDelay = 0.2f, GlideSeconds = 1;

    /// <summary>The height in the list at which the current level rests, with the latest rewards above it.</summary>
    private const float FocusOffset = 0.65f;

    private readonly List<RewardStepUIElement> _rewardStepUIElements = [];
    private Template<RewardStepUIElement> _stepTemplate = null!;
    private readonly Template<ClaimExpWithDiamondButton> _buyTemplate = new(static () => new());
    private readonly Template<ExtraRewardUIElement> _extraTemplate = new(static () => new());
    private int _shownLevel, _previousLevel;
    private Sequence _openingDelay;
    private double _sellsFrom;

    public ListView ScrollRect { get; } = new();

    protected override bool ShowsIndicator => !IsFocused && Pass.IsTimelinePassActive && (Rewards.IsAnyRewardClaimable() || Rewards.IsExtraRewardClaimable());

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    private static TimelinePassRewardController Rewards => Pass.TimelinePassRewardController;

    private static List<RewardStepData> Steps => Rewards.StepCollectionData.StepDatas;

    /// <summary>The row below the last reached step; the chest's row once all steps are reached.</summary>
    private int FrontRow => Math.Min(_shownLevel, Steps.Count);

    private int ChestRow => Steps.Count + (_shownLevel < Steps.Count ? 1 : 0);

    public static float GetClaimExpWithDiamondButtonPrice() => Pass.TimelinePassConfig.GetLevelPrice(Pass.Level);

    /// <summary>The button that sells a level comes to rest where the finger has just claimed or bought.</summary>
    bool IClickFilter.AcceptClick(Button button) => button.Parent is not ClaimExpWithDiamondButton || Time.Real >= _sellsFrom;

    /// <summary>Scrolls a step into view and returns its row.</summary>
    public RewardStepUIElement? Reveal(int stepIndex)
    {
        _openingDelay.Kill();
        ScrollRect.JumpTo(stepIndex < FrontRow ? stepIndex : stepIndex + 1, 0.5f, 0.5f);
        return FindRow(stepIndex);
    }

    /// <summary>Null while the step is out of view.</summary>
    public RewardStepUIElement? FindRow(int stepIndex) => _rewardStepUIElements.Find(row => row.Active && row.StepData?.index == stepIndex);

    public override void Init()
    {
        base.Init();
        _openingDelay.Kill();
        _openingDelay = Sequence.Of(this).Interval(GlideDelay).OnComplete(TweenFocusOnLevel);
    }

    public void UpdateView()
    {
        if (IsShown && _shownLevel != Pass.Level)
        {
            _shownLevel = Pass.Level;
            ScrollRect.Reload(1 - ScrollRect.ScrollPosition.Y);
            _previousLevel = _shownLevel;
            FocusOnLevel(0.4f);
        }
        else if (IsShown)
        {
            ScrollRect.Refresh();
        }

        RefreshIndicator();
    }

    protected override void Build()
    {
        _stepTemplate = new(() =>
        {
            _rewardStepUIElements.Add(new());
            return _rewardStepUIElements[^1];
        });
        ScrollRect.Count = () => ChestRow + 1;
        ScrollRect.SizeOf = GetRowHeight;
        ScrollRect.CellAt = GetRow;
        Content.Add(new Kit.Text("FREE", 46).CenterAt(214, TitleHeight / 2, 360, TitleHeight));
        var ticket = Content.Add(new Kit.Pressable { Color = Color.Clear }.CenterAt(740, TitleHeight / 2, 360, TitleHeight));
        ticket.Add(new Kit.Text($"{"crown".SpriteName()} PREMIUM", 46) { Anchor = Anchor.Fill, TextStyle = Kit.GoldTextStyle });
        ticket.Clicked += static () => TimelinePassIAPPopup.Open(source: null);
        Content.Add(new Kit.Panel("inset") { Children = [ScrollRect.Inset(6, 6, 6, 6)] }.Inset(0, TitleHeight, 0, 0));
    }

    /// <summary>When the popup opens, the list starts at the top and glides to the current level; a tab switch jumps there.</summary>
    protected override void OnShown()
    {
        _shownLevel = _previousLevel = Pass.Level;
        ScrollRect.Reload();
        if (_openingDelay.IsDone)
        {
            FocusOnLevel();
        }
    }

    private void FocusOnLevel(float seconds = 0)
    {
        ScrollRect.JumpTo(FrontRow, FocusOffset, 0.5f, seconds);
        _sellsFrom = seconds > 0 ? Time.Real + seconds + Modal.ReactionSeconds : 0;
    }

    private void TweenFocusOnLevel()
    {
        if (IsShown)
        {
            FocusOnLevel(GlideSeconds);
        }
    }

    private float GetRowHeight(int row) => row == ChestRow ? ExtraRewardUIElement.Height : row == FrontRow ? ClaimExpWithDiamondButton.Height : RewardStepView.Height;

    private Element GetRow(ListView list, int row)
    {
        if (row == ChestRow)
        {
            return list.Cell(_extraTemplate).UpdateFillBar();
        }

        return row == FrontRow ? list.Cell(_buyTemplate).SetPrice(GetClaimExpWithDiamondButtonPrice()) : GetStepRow(list, row < FrontRow ? row : row - 1);
    }

    private void Claim(RewardStepData step, bool isPremium)
    {
        RewardGranter.Show(Rewards.TryClaimReward(step.index, isPremium));
        UpdateView();
    }

    private RewardStepUIElement GetStepRow(ListView list, int index)
    {
        var row = list.Cell(_stepTemplate);
        row.Init(Steps[index], (_, step, isPremium) => Claim(step, isPremium));
        row.ShowLevel(_shownLevel, _previousLevel, isLast: index == Steps.Count - 1);
        return row;
    }
}
