using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A row of a reward track: the free lane, a piece of the progress line with the step's number, and the premium lane.</summary>
public abstract class RewardStepView : Element
{
    /// <summary>Rows touch, so that their pieces of the progress line join.</summary>
    public const float Height = 184;

    private const float LineWidth = 38, CenterWidth = 116, Margin = 9;

    private static readonly Color _lineColor = Color.FromHex("#33406F");
    private static readonly Color _fillColor = Color.FromHex("#FFB01A");
    private static readonly Color _premiumGlow = Kit.Gold.Fade(0.35f);

    private readonly List<RewardContainerUIElement> _containers = [];
    private readonly List<RewardContainerUIElement> _spareContainers = [];
    private readonly Image _notClaimedBackground, _line, _fill;
    private readonly Kit.Text _markerText;

    protected RewardStepView()
    {
        Size = new(0, Height);
        Children =
        [
            _notClaimedBackground = new Image { HitTest = HitTestMode.None }.WithAnchor(new(0.5f, 0), Vector2.One),
            _line = new Image { Color = Kit.Outline, HitTest = HitTestMode.None, Size = new(LineWidth, 0) },
            Marker = new Kit.Icon("hex_next", 96),
        ];
        _line.Add(new Image { Color = _lineColor }.Inset(5, 0, 5, 0));
        _line.Add(_fill = new Image { Color = _fillColor }.Inset(5, 0, 5, 0));
        Marker.Add(_markerText = new Kit.Text(size: 40) { Size = new(92, 80) });
        ShowProgress("", isReached: false, isLast: false);
    }

    /// <summary>Null while the row shows no step.</summary>
    public RewardStepData? StepData { get; private set; }

    /// <summary>The free lane's rewards, then the premium lane's.</summary>
    public IReadOnlyList<RewardContainerUIElement> RewardContainers => _containers;

    /// <summary>The first free reward, which tutorials point at.</summary>
    public RewardContainerUIElement? FreeRewardContainer => _containers.Find(static container => !container.IsPremium);

    /// <summary>The badge on the progress line.</summary>
    protected Kit.Icon Marker { get; }

    /// <summary>Shows the step's current statuses.</summary>
    public void UpdateView()
    {
        _containers.ForEach(static container => container.UpdateView());
        _notClaimedBackground.Color = StepData is { premiumStatus: not StepStatus.Claimed } ? _premiumGlow : Color.Clear;
    }

    /// <param name="isLast">True to end the line at the marker.</param>
    public void ShowProgress(string label, bool isReached, bool isLast)
    {
        _line.AnchorMin = new(0.5f, isLast ? 0.5f : 0);
        _line.AnchorMax = new(0.5f, 1);
        _fill.Visible = isReached;
        Marker.SetSprite(Assets.Get<Sprite>(isReached ? "hex_now" : "hex_next"));
        _markerText.Text = label;
    }

    /// <summary>Refills the row, reusing its containers.</summary>
    protected void Build(RewardStepData? stepData, Action<RewardStepData, bool>? onClaim, Action<RewardContainerUIElement, RewardInfo, Vector2>? onIconClicked)
    {
        StepData = stepData;
        _spareContainers.InsertRange(0, _containers);
        _containers.Clear();
        if (stepData != null)
        {
            BuildLane(stepData, isPremium: false, onClaim, onIconClicked);
            BuildLane(stepData, isPremium: true, onClaim, onIconClicked);
        }

        _spareContainers.ForEach(static container => container.Active = false);
        UpdateView();
    }

    private void BuildLane(RewardStepData stepData, bool isPremium, Action<RewardStepData, bool>? onClaim, Action<RewardContainerUIElement, RewardInfo, Vector2>? onIconClicked)
    {
        var rewards = stepData.GetRewards(isPremium);
        float rowWidth = Size.X > 0 ? Size.X : ((Element)Parent!).ActualSize.X;
        float share = ((rowWidth - CenterWidth) / 2 - Margin) / rewards.Count;
        for (int i = 0; i < rewards.Count; i++)
        {
            var container = _spareContainers.Count > 0 ? _spareContainers[0] : Add(new RewardContainerUIElement());
            _spareContainers.Remove(container);
            _containers.Add(container);
            float x = isPremium ? CenterWidth / 2 + (i + 0.5f) * share : -CenterWidth / 2 - (rewards.Count - i - 0.5f) * share;
            container.Active = true;
            container.Position = new(x, 0);
            container.Size = new(share - Margin, Height - 2 * Margin);
            container.Init(rewards[i], stepData, isPremium, onClaim, onIconClicked);
        }
    }
}
