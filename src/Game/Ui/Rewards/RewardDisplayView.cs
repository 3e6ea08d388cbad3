/*
 * Draws one reward as a pooled tile that pops in. A caller first fills the view with Init, which
 * also sets its alpha and scales back to zero, and then starts PlayFadeInAnimation. Exit returns
 * the view, and OnReturnedToPool stops an animation that is still running, so that it can't go on
 * in the next use.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>One reward in the rewards dialog; appears with a delay that depends on its index.</summary>
public sealed class RewardDisplayView : Element, IPoolable
{
    public const float Side = 232;

    private const float DelayForEach = 0.08f, FadeSeconds = 0.3f, ContentDelay = 0.2f;

    private static readonly PerHost<Template<RewardDisplayView>> _template = new(static () => new(static () => new RewardDisplayView(), nameof(RewardDisplayView)));

    private readonly Kit.RewardView _visuals;
    private Sequence _fadeInSequence;

    public RewardDisplayView()
    {
        Size = new(Side);
        Add(_visuals = new Kit.RewardView(UIColor.Blue, "coin", "", Side));
    }

    public static Template<RewardDisplayView> Template => _template.Value;

    public RewardType RewardType { get; private set; }

    public float Amount { get; private set; }

    /// <summary>Fills the view, which stays invisible until <see cref="PlayFadeInAnimation"/>.</summary>
    public void Init(RewardType rewardType, float amount)
    {
        (RewardType, Amount) = (rewardType, amount);
        if (RewardInfoAssetConfig.Current.TryGetValue(rewardType, out var assets))
        {
            // An amount of zero or less shows the picture without a number.
            _visuals.Show(assets.FrameColor, assets.Sprite, amount > 0 ? BalanceFormatter.FormatCurrency(amount) : "");
        }

        (_visuals.Alpha, _visuals.LocalScale, _visuals.Content.LocalScale) = (0, default, default);
    }

    /// <summary>
    /// The view needs its place among its siblings first, since the wait is worked out from
    /// SiblingIndex here. At index 3 it waits 0.24 seconds, and its content is done at 0.24 + 0.2 +
    /// 0.3 = 0.74.
    /// </summary>
    public void PlayFadeInAnimation() => _fadeInSequence = Sequence.Of(this)
        .Interval(DelayForEach * SiblingIndex)
        .Append(_visuals.FadeTo(1, FadeSeconds).Ease(Ease.InOutSine))
        .Join(_visuals.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack))
        .Join(_visuals.Content.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack).Delay(ContentDelay));

    public void Exit() => Return();

    public void OnReturnedToPool() => _fadeInSequence.Kill();
}
