/*
 * Shows one reward as an icon with an amount and an optional tag, and is reused through a pool. A
 * caller takes a view from the template, calls Init, sets its sibling index, and then starts the
 * fade-in unless Init already made it visible. Fade and pop act on the inner visuals, so the
 * view's own position and scale stay free for a layout such as RewardGrid. Exit returns the view,
 * and the reset clears its reward and tag.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>One reward with its amount; pops in with a delay that depends on its index.</summary>
public sealed class RewardDisplayView : Element, IPoolable
{
    public const float Side = 232;
    public const int AmountTextMaxSize = 48;

    private const float DelayForEach = 0.08f, FadeSeconds = 0.3f, ContentDelay = 0.2f;

    private static readonly PerHost<Template<RewardDisplayView>> _template = new(static () => new(static () => new RewardDisplayView(), nameof(RewardDisplayView)));

    private readonly Kit.RewardView _visuals;
    private readonly Kit.Tag _additionalInfoText;
    private Sequence _fadeInSequence;

    public RewardDisplayView()
    {
        Size = new(Side);
        Add(_visuals = new Kit.RewardView(UIColor.Blue, "coin", "", Side));
        _visuals.Add(_additionalInfoText = new Kit.Tag(UIColor.Orange, "", 28) { Anchor = Anchor.Top.WithCenterPivot(), Active = false });
    }

    public static Template<RewardDisplayView> Template => _template.Value;

    public RewardType RewardType { get; private set; }

    public float Amount { get; private set; }

    /// <summary>Fades and scales with the view; badges go here.</summary>
    public Element VisualsParent => _visuals;

    public void Init(RewardInfo reward, bool isVisible = false, int amountTextMaxSize = AmountTextMaxSize, Sprite? background = null) =>
        Init(reward.RewardType, reward.Amount, isVisible, amountTextMaxSize, background);

    /// <param name="isVisible">False to stay invisible until <see cref="PlayFadeInAnimation"/>.</param>
    /// <param name="background">Replaces the frame in the reward's own colour.</param>
    public void Init(RewardType rewardType, float amount, bool isVisible = false, int amountTextMaxSize = AmountTextMaxSize, Sprite? background = null)
    {
        // Resetting first stops a running fade-in that would overwrite the alpha and scale set
        // below. It also hides the tag, so SetupAdditionalInfoText has to come after Init.
        ResetView();
        (RewardType, Amount) = (rewardType, amount);
        // A type without an entry leaves assets null and gets a grey frame with no icon. An amount
        // of zero or less shows no text.
        RewardInfoAssetConfig.Current.TryGetValue(rewardType, out var assets);
        _visuals.Show(assets?.FrameColor ?? UIColor.Grey, assets?.Sprite, amount > 0 ? BalanceFormatter.FormatCurrency(amount) : "");
        _visuals.Sprite = background ?? _visuals.Sprite;
        _visuals.AmountLabel.AutoSize = _visuals.AmountLabel.AutoSize with { Y = amountTextMaxSize };
        _visuals.Alpha = isVisible ? 1 : 0;
        // ResetView leaves the scales alone, so both are set here for either case.
        _visuals.LocalScale = _visuals.Content.LocalScale = isVisible ? Vector3.One : Vector3.Zero;
    }

    /// <summary>Shows a tag on the upper edge, such as "Daily".</summary>
    public void SetupAdditionalInfoText(string text)
    {
        _additionalInfoText.Text = text;
        _additionalInfoText.Active = true;
    }

    public void PlayFadeInAnimation()
    {
        _fadeInSequence.Kill();
        // The sibling index must be final by now: index 3 waits 3 * 0.08 = 0.24 seconds before it
        // appears.
        _fadeInSequence = Sequence.Of(this)
            .Interval(DelayForEach * SiblingIndex)
            .Append(_visuals.FadeTo(1, FadeSeconds).Ease(Ease.InOutSine))
            .Join(_visuals.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack))
            .Join(_visuals.Content.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack).Delay(ContentDelay));
    }

    public void ResetView()
    {
        _fadeInSequence.Kill();
        RewardType = RewardType.None;
        Amount = 0;
        _visuals.Alpha = 0;
        _additionalInfoText.Active = false;
    }

    public void Exit() => Return();

    public void OnReturnedToPool() => ResetView();
}
