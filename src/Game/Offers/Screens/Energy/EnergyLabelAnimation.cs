using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Shows the energy spent at the start of a run, and the energy jar collecting it.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame, BuildAtBoot = true)]
public sealed class EnergyLabelAnimation : StateUIElement
{
    private const float AnimationDuration = 1.6f, ScaleSeconds = 0.2f, JarSeconds = 0.5f;

    private static readonly Vector2 _jarAnimationTarget = new(-130, -340);
    private static readonly Vector2 _initialJarPosition = new(130, -340); // off screen
    private static readonly Vector2 _initialEnergyPosition = new(-640, -82); // on the counter

    private readonly Kit.Panel _counter;
    private readonly Kit.Text _energyAmountText = new(size: 54);
    private readonly Kit.Text _decreaseText = new("-1", 62) { Color = Color.FromHex("#FF8A7A") };
    private readonly Kit.Icon _jarRect = new("energy_jar", 190) { Anchor = Anchor.TopRight.WithCenterPivot() };
    private readonly Kit.Icon _energyForJarRect = new("energy", 96) { Anchor = Anchor.TopRight.WithCenterPivot() };
    private bool _isEnergyUsed;
    private Coroutine _decreaseAnimation;
    private Tween _decreaseTextTween, _scaleTween;
    private Sequence _jarFillSequence;

    public EnergyLabelAnimation()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        Children =
        [
            _counter = new Kit.Panel("shade")
            {
                Anchor = Anchor.Top.WithCenterPivot(),
                Position = new(0, -82),
                Size = new(270, 90),
                Children = [new Kit.Icon("energy", 96).CenterAt(34, 45), _energyAmountText.CenterAt(122, 45, 90, 70), _decreaseText.CenterAt(214, 45, 84, 76)],
            },
            _jarRect,
            _energyForJarRect,
        ];
    }

    public bool IsJarShown => _jarRect.ActiveInScene;

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override void Setup()
    {
        base.Setup();
        Energy.OnEnergyUsed += _ => _isEnergyUsed = true;
    }

    /// <summary>Plays only if energy was spent; continuing after a revive costs none.</summary>
    public override void Init()
    {
        if (_isEnergyUsed)
        {
            _isEnergyUsed = false;
            Active = true;
            int energy = Energy.GetCurrentEnergy();
            _energyAmountText.Text = BalanceFormatter.FormatAmount(energy);
            _decreaseAnimation = Run(Play());
        }
    }

    public override void Exit()
    {
        _decreaseAnimation.Stop();
        Active = false;
    }

    private IEnumerator<Wait> Play()
    {
        _scaleTween.Kill();
        _scaleTween = _counter.ScaleTo(1, ScaleSeconds).From(0).Ease(Ease.OutBack);
        _decreaseTextTween.Kill();
        _decreaseTextTween = _decreaseText.FadeTo(1, AnimationDuration).From(0);
        FillJar();
        yield return Wait.Seconds(AnimationDuration);
        _scaleTween = _counter.ScaleTo(0, ScaleSeconds).Ease(Ease.InBack);
        yield return Wait.Seconds(ScaleSeconds);
        Active = false;
    }

    /// <summary>The jar slides in, catches the energy and slides out.</summary>
    private void FillJar()
    {
        var offer = OfferManager.Instance.GetOffer<EnergyJarOffer>();
        _jarFillSequence.Kill();
        _jarRect.Position = _initialJarPosition;
        _energyForJarRect.Position = _initialEnergyPosition;
        _jarRect.Active = _energyForJarRect.Active = offer.IsActivate() && !offer.IsCollectedAll;
        if (_jarRect.Active)
        {
            _jarFillSequence = Sequence.Of(this)
                .Append(_jarRect.SlideTo(_jarAnimationTarget, JarSeconds))
                .Join(_energyForJarRect.SlideTo(_jarAnimationTarget, JarSeconds))
                .Callback(() => _energyForJarRect.Active = false)
                .Interval(JarSeconds)
                .Append(_jarRect.SlideTo(_initialJarPosition, JarSeconds));
        }
    }
}
