using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The card of one challenge: progress, tickets, next rewards and the enter button, or the unlock condition.</summary>
public sealed class ChallengeView : Kit.Panel
{
    public const float Width = 1032, Height = 340;

    private const float AnimationSeconds = 1.2f, RewardsDelay = 0.72f, MaxRewardStep = 128, RewardsWidth = 420, TextLeft = 310;

    private readonly Element _unlocked;
    private readonly Kit.Panel _locked;
    private readonly Kit.Text _progressText = new(size: 38) { Size = new(420, 50), Align = Anchor.Left };
    private readonly Kit.Text _tickets = new(size: 52) { Size = new(260, 70) };
    private readonly Kit.Text _unlockText = new(size: 42) { Size = new(680, 70), Align = Anchor.Left, Color = Kit.Gold };
    private readonly Kit.NotificationDot _indicator = new() { Active = false };
    private readonly Kit.Glow _shine = new(560, 0.7f) { Active = false };
    private readonly List<RewardDisplayView> _rewardViews = [];
    private List<RewardInfo>? _shownRewards;
    private Sequence _progressAnimation;

    public ChallengeView(Challenge challenge)
        : base(Kit.ColoredSprite("frame", challenge.Color))
    {
        Challenge = challenge;
        Size = new(Width, Height);
        EnterButton = new Kit.Button(UIColor.Green, size: 56) { Size = new(264, 128), OnClick = OnEnterClicked, Children = [_indicator] };
        _unlocked = new Element
        {
            Anchor = Anchor.Fill,
            Children =
            [
                new Element { ClipsChildren = true, HitTest = HitTestMode.None, Children = [new Kit.Rays(640).CenterAt(142, 156)] }.Inset(14, 14, 14, 20),
                new Kit.Glow(320, 0.7f).CenterAt(156, 170),
                new Kit.Icon(challenge.Icon, 236).CenterAt(156, 172),
                new Kit.Title(challenge.Title, 62) { Size = new(420, 76), Align = Anchor.Left }.CenterAt(TextLeft + 210, 70),
                _progressText.CenterAt(TextLeft + 210, 134),
                _tickets.CenterAt(868, 92),
                EnterButton.CenterAt(868, 216),
                new Element { ClipsChildren = true, HitTest = HitTestMode.None, Children = [_shine] }.Inset(12, 12, 12, 12),
            ],
        };
        _locked = new Kit.Panel("panel_dark")
        {
            Anchor = Anchor.Fill,
            HitTest = HitTestMode.Block,
            Children =
            [
                new Kit.Icon(challenge.Icon, 204) { Color = Kit.DisabledTint }.CenterAt(156, Height / 2),
                new Kit.Title(challenge.Title, 62) { Size = new(680, 76), Align = Anchor.Left, Color = Kit.PaleBlue }.CenterAt(TextLeft + 340, 128),
                _unlockText.CenterAt(TextLeft + 340, 208),
            ],
        };
        Children = [_unlocked, _locked];
    }

    public Challenge Challenge { get; }

    public Kit.Button EnterButton { get; }

    private static RewardedService Videos => AdManager.Instance.RewardedService;

    public void Init()
    {
        _unlocked.Active = !Challenge.IsLocked;
        _locked.Active = Challenge.IsLocked;
        _unlockText.Text = RecurringText.Of($"{"Lock_Yellow".SpriteName()} {Challenge.UnlockText}");
        if (!Challenge.IsLocked)
        {
            _progressText.Text = Challenge.ProgressText;
            if (Challenge.Rewards != _shownRewards)
            {
                ShowRewards(isVisible: true);
            }

            (EnterButton.Text, EnterButton.LooksDisabled) = GetButtonLook();
            _indicator.Active = Challenge.ShouldEnableIndicator;
            _tickets.Text = RecurringText.Of(
                $"{Challenge.CostCurrencyType.InlineIcon()} {BalanceFormatter.Format(Challenge.CostCurrencyType.Balance(), 1)}/{BalanceFormatter.Format(Challenge.DailyLimit, 1)}");
        }
    }

    public void CompleteProgressAnimation()
    {
        _progressAnimation.Complete();
        _shine.Active = false;
    }

    public void PlayProgressAnimation()
    {
        CompleteProgressAnimation();
        ShowRewards(isVisible: false);
        string text = Challenge.ProgressText;
        int plainLength = text.Contains('<') ? text.IndexOf('<') : text.Length;
        _shine.Active = true;
        _progressAnimation = Sequence.Of(this)
            .Append(Tween.To(_progressText, static _ => 0f, (label, t) => label.Text = t < 1 ? text[..(int)(t * plainLength)] : text, 1, AnimationSeconds).Ease(Ease.InQuad))
            .Join(_shine.SlideTo(new(Width, 0), AnimationSeconds).From(new Vector2(-Width, 0)).Ease(Ease.InOutCubic))
            .Join(Punch(TransformChannel.Scale, new Vector3(0.03f), AnimationSeconds, vibrato: 1))
            .Join(Tween.To(this, static _ => 0f, static (_, _) => { }, 1, RewardsDelay).OnComplete(FadeRewardsIn));
    }

    private void FadeRewardsIn() => _rewardViews.ForEach(static view => view.PlayFadeInAnimation());

    private void ShowRewards(bool isVisible)
    {
        var rewards = _shownRewards = Challenge.Rewards;
        float step = MathF.Min(MaxRewardStep, RewardsWidth / Math.Max(1, rewards.Count));
        _rewardViews.ShowItems(rewards.Count, _ => _unlocked.Add(new RewardDisplayView { HitTest = HitTestMode.None }), (view, index) =>
        {
            view.CenterAt(TextLeft - 4 + step * (index + 0.5f), 236).LocalScale = new((step - 6) / RewardDisplayView.Side);
            view.Init(rewards[index], isVisible, amountTextMaxSize: 68, Challenge.RewardBackground);
        });
    }

    private (string Text, bool IsGrey) GetButtonLook() => Challenge.RwAdSource switch
    {
        _ when !Challenge.UsesTickets || Challenge.HasTicket => ("ENTER", false),
        null => ("ENTER", true),
        var source when Videos.CanRwClaimableForFree(source) => ("FREE", false),
        _ when !Challenge.HasVideosLeft => (RWAdButton.TimeToMidnightText, true),
        { IsLimitless: true } or { DailyLimit: < 2 } => ("RwIcon_Emoji".SpriteName(), false),
        var source => (RecurringText.Of($"{"RwIcon_Emoji".SpriteName()}({Videos.GetLeftRwDailyAmount(source)}/{source.DailyLimit})"), false),
    };

    private void OnEnterClicked()
    {
        if (!Challenge.UsesTickets || Challenge.HasTicket)
        {
            Challenge.Enter();
        }
        else if (Challenge.RwAdSource is { } source)
        {
            Videos.Trigger(source, null);
            Init();
        }
    }
}
