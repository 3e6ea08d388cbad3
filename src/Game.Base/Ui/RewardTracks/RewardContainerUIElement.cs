/*
 * Draws one reward tile and passes taps on it to its owner, without changing the step itself. Init
 * stores the step, the lane and two callbacks; UpdateView then reads the lane's status from that
 * step and derives the lock, tick, button, frame and layout from it. Once a status has changed,
 * UpdateView alone brings the tile up to date. Rows reuse tiles for other steps, so Init must
 * replace what the previous reward left behind. Set the tile's size before either call, because
 * the layout is worked out from its actual width.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>One reward in one lane of a track: locked, with a claim button, or ticked off.</summary>
public sealed class RewardContainerUIElement : Kit.Panel
{
    private const float NarrowWidth = 280;

    private static readonly Color _lockedTint = new(0.96f, 0.94f, 0.96f);

    private readonly RewardInfoUIElement _rewardInfoUIElement;
    private readonly Kit.Icon _checkmark = new("tick", 70) { Anchor = Anchor.TopRight, Position = new(-4, -2) };
    private readonly Kit.Icon _lockImage = new("lock", 54) { Anchor = Anchor.TopRight, Position = new(-10, -10) };
    private readonly Kit.Panel _notClaimedPremiumBackground = new Kit.Panel("selected") { Alpha = 0.9f }.Inset(-5, -5, -5, -5);
    private Action<RewardStepData, bool>? _rewardViewClaimClicked;
    private Action<RewardContainerUIElement, RewardInfo, Vector2>? _iconClicked;
    private UIColor _color;

    public RewardContainerUIElement()
        : base("frame_grey")
    {
        ClaimButton = new Kit.Button(UIColor.Green, "CLAIM", 36) { BorderScale = 0.7f, OnClick = Claim, Children = { new Kit.Shine() } };
        // Reads the field at the time of the tap, so this one handler serves whichever callback
        // the latest Init stored.
        _rewardInfoUIElement = new() { IconClicked = (reward, position) => _iconClicked?.Invoke(this, reward, position) };
        Children = [_notClaimedPremiumBackground, _rewardInfoUIElement, ClaimButton, _checkmark, _lockImage];
    }

    public Kit.Button ClaimButton { get; }

    public RewardStepData RewardStepData { get; private set; } = new();

    public bool IsPremium { get; private set; }

    /// <param name="rewardViewClaimClicked">Receives the step, and true for the premium lane.</param>
    public void Init(
        RewardInfo rewardInfo,
        RewardStepData stepData,
        bool isPremium,
        Action<RewardStepData, bool>? rewardViewClaimClicked,
        Action<RewardContainerUIElement, RewardInfo, Vector2>? iconClicked)
    {
        RewardStepData = stepData;
        IsPremium = isPremium;
        _rewardViewClaimClicked = rewardViewClaimClicked;
        _iconClicked = iconClicked;
        // A reward type without assets hides the icon and amount and gets a grey frame, but the
        // claim button still follows the step's status.
        _rewardInfoUIElement.Active = RewardInfoAssetConfig.Current.TryGetValue(rewardInfo.RewardType, out var assets);
        _color = assets?.FrameColor ?? UIColor.Grey;
        if (assets != null)
        {
            _rewardInfoUIElement.Init(rewardInfo, assets.Sprite);
        }

        UpdateView();
    }

    public void UpdateView()
    {
        var status = RewardStepData.GetStatus(IsPremium);
        _lockImage.Active = status == StepStatus.Locked;
        ClaimButton.Active = status == StepStatus.Claimable;
        _checkmark.Active = status == StepStatus.Claimed;
        UpdateBackgroundImages(status);

        float width = ActualSize.X;
        // In a row 1000 wide, a lane's only reward gets a tile of 424 and the wide layout; two
        // rewards get 207.5 each and the narrow one.
        bool isNarrow = width < NarrowWidth;
        // Needs the button's new state from above, since the icon and amount make room for it.
        _rewardInfoUIElement.Arrange(isNarrow, ClaimButton.Active);
        _rewardInfoUIElement.Alpha = _checkmark.Active ? 0.6f : 1;
        (ClaimButton.Size, ClaimButton.Position) = isNarrow ? (new Vector2(width - 20, 58), new Vector2(0, -48)) : (new(width * 0.5f, 76), new(width * 0.19f, -28));
    }

    private void UpdateBackgroundImages(StepStatus status)
    {
        Sprite = Kit.ColoredSprite("frame", status == StepStatus.Claimed ? UIColor.Grey : _color);
        Color = status == StepStatus.Locked ? _lockedTint : Color.White;
        // Stays on for a locked premium reward too; only claiming removes it.
        _notClaimedPremiumBackground.Active = IsPremium && status != StepStatus.Claimed;
    }

    private void Claim() => _rewardViewClaimClicked?.Invoke(RewardStepData, IsPremium);
}
