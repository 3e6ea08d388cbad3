/*
 * Opens with a filtered list of rewards and sends some of them flying when it closes.
 * DisplayRewards stores the two exception lists, fills the grid, sizes the band and calls Init,
 * which unrolls the band's background. Exit starts the closing and passes each view to FlyOut,
 * which needs the views and exception lists still in place; OnHideComplete empties the grid
 * afterwards. Because the dialog is shared and reused, each opening must reset the lists, alpha
 * and scale that the last one left.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows granted rewards on a band across the screen until a tap; currencies then fly to their counters. Grants nothing itself.</summary>
public sealed class RewardDisplayDialog : DialogBase, IRewardDisplayer
{
    private const float BandOpenSeconds = 0.5f, BandPadding = 124, MaxRewardsHeight = 1000, FewRewardsScale = 1.45f;

    /// <summary>
    /// These fly by default. Energy is missing because FlyOut handles it separately.
    /// </summary>
    private static readonly CurrencyType[] _currenciesToCollectViaParticle =
        [CurrencyType.Coin, CurrencyType.Diamond, CurrencyType.CommonKey, CurrencyType.RareKey];

    private readonly RewardGrid _rewards = new() { Size = new(1020, MaxRewardsHeight) };
    private readonly List<RewardType> _excludeFromExitParticles = [];
    private readonly List<RewardType> _includeToExitParticles = [];
    private readonly Element _panel, _band, _rewardDisplayBackground;
    private Tween _rewardDisplayBackgroundFadeIn;

    public RewardDisplayDialog()
        : this(new Element { Anchor = Anchor.Fill, HitTest = HitTestMode.None }, new Button { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Color.Clear })
    {
    }

    /// <summary>
    /// The full-screen background is passed to the base twice, and is added before the panel so
    /// that the rewards are drawn over it.
    /// </summary>
    private RewardDisplayDialog(Element panel, Button background)
        : base(panel, background, background)
    {
        Add(new Kit.Spotlight(Kit.Spotlight.Violet)); // not a child of the button, which a tutorial lifts above the rewards
        Add(background);
        _panel = Add(panel);
        _panel.Add(_band = new Element { Anchor = new(new(0, 0.5f), new(1, 0.5f), new(0.5f)) });
        _band.Add(_rewardDisplayBackground = new Element { Anchor = Anchor.Fill, ClipsChildren = true });
        _rewardDisplayBackground.Add(new Image { Anchor = Anchor.Fill, Color = Kit.Outline.Fade(0.5f) });
        _rewardDisplayBackground.Add(new Image { Anchor = Anchor.FillTop, Size = new(0, 6), Color = Kit.Gold });
        _rewardDisplayBackground.Add(new Image { Anchor = Anchor.FillBottom, Size = new(0, 6), Color = Kit.Gold });
        _band.Add(new Kit.Glow(900, 0.3f));
        _band.Add(_rewards);
        _band.Add(new Kit.Sparkles(1000, 420));
        _panel.Add(new Kit.TapToContinue { Position = new(0, 80) });
        _band.Add(new Kit.Ribbon(UIColor.Orange, "REWARDS", 100) { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, 180), Size = new(880, 172) });
    }

    public IReadOnlyList<RewardDisplayView> Views => _rewards.Views;

    public void DisplayReward(
        RewardType rewardType, float changeAmount, List<RewardType>? excludeFromExitParticles = null, List<RewardType>? includeToExitParticles = null) =>
        DisplayRewards([(rewardType, changeAmount)], excludeFromExitParticles, includeToExitParticles);

    public void DisplayRewards(
        List<(RewardType Type, float Amount)> rewards, List<RewardType>? excludeFromExitParticles = null, List<RewardType>? includeToExitParticles = null)
    {
        // Coin 50, Diamond 0 and None 3 leave only Coin 50. If nothing is left, the method returns
        // before the sound and Init, so no empty band opens.
        var shown = rewards.Where(static reward => reward.Type is not (RewardType.None or RewardType.NonConsumable) && reward.Amount > 0).ToList();
        if (shown.Count == 0)
        {
            return;
        }

        // Copied, because callers may reuse their lists.
        Fill(_excludeFromExitParticles, excludeFromExitParticles);
        Fill(_includeToExitParticles, includeToExitParticles);
        _rewards.Show(shown);
        _rewards.LocalScale = new(shown.Count <= 2 ? FewRewardsScale : 1);
        // The grid's height counts up to 1000, plus 124 above and below: a grid of 300 gives a
        // band of 548, and the band is never taller than 1248.
        _band.Size = new(0, MathF.Min(_rewards.FullHeight, MaxRewardsHeight) + 2 * BandPadding);
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        Init();
    }

    public override void Init()
    {
        base.Init();
        // Stops a tween from an earlier opening, which would otherwise go on writing to the same
        // anchor.
        _rewardDisplayBackgroundFadeIn.Kill();
        // The lower anchor starts at the band's top edge, where the background has no height, and
        // moves down to the bottom edge. Only the background is animated; the rewards are its
        // siblings and aren't clipped by it.
        _rewardDisplayBackgroundFadeIn = Tween.To(
            _rewardDisplayBackground, static band => band.AnchorMin, static (band, anchor) => band.AnchorMin = anchor, Vector2.Zero, BandOpenSeconds)
            .From(Vector2.UnitY).Ease(Ease.OutQuint);
    }

    public override void Exit()
    {
        // The views stay in the grid until hiding is complete, so without this check a call on a
        // dialog that is already disabled could send the same rewards flying again.
        if (!IsEnabled)
        {
            return;
        }

        base.Exit();
        foreach (var view in Views)
        {
            FlyOut(view);
        }
    }

    protected override void ExitButtonClicked()
    {
        InputBlocker.CatchRepeatedTaps(this);
        base.ExitButtonClicked();
    }

    protected override Sequence PlayFadeIn()
    {
        // The last fade-out left alpha at 0, and a pulse that was cut short may have left the
        // panel enlarged.
        Alpha = 1;
        _panel.LocalScale = Vector3.One;
        // Two loops of half the duration each: up to 1.05, then back to 1.
        return Sequence.Of(this).Append(_panel.ScaleTo(1.05f, FadeDuration / 2).Ease(Ease.OutQuart).Loop(2, LoopMode.Yoyo));
    }

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, FadeDuration / 4).Ease(Ease.Linear));

    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        // Emptied only now, so that the rewards stay visible during the fade-out.
        _rewards.Clear();
        _rewardDisplayBackgroundFadeIn.Kill();
    }

    private void FlyOut(RewardDisplayView view)
    {
        // Tested first, so exclusion also beats the include list and the energy case below.
        if (_excludeFromExitParticles.Contains(view.RewardType))
        {
            return;
        }

        if (view.RewardType == RewardType.Energy)
        {
            // Energy flies without being on either list. The amount is rounded to a whole number,
            // with halves going to the even one: 2.5 gives 2.
            EnergyLabel.Collect(view.WorldPosition, (int)MathF.Round(view.Amount));
            return;
        }

        var currency = view.RewardType.AsCurrencyType();
        bool flies = _currenciesToCollectViaParticle.Contains(currency) || _includeToExitParticles.Contains(view.RewardType);
        // Being on the include list is not enough: a type that maps to no currency has no counter
        // to fly to and simply fades with the band.
        if (flies && currency != CurrencyType.None)
        {
            UIManager.Instance.CurrencyUIController.CollectViaParticle(currency, view.Amount, view.WorldPosition);
        }
    }

    private static void Fill(List<RewardType> target, List<RewardType>? source)
    {
        // Cleared even when the source is null, so exceptions from an earlier display don't carry
        // over.
        target.Clear();
        target.AddRange(source ?? []);
    }
}
