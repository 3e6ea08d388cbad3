/*
 * Pops up at the start of a run with the energy that is left and a "-1" fading in, but only if
 * energy was used since the last showing. Setup listens for that use and sets a flag; Init
 * consumes the flag, fills in the number and starts Play, which hides the element when done. Exit
 * cuts this short.
 */
using Engine;

namespace Game;

/// <summary>Shows what the start of a run has cost.</summary>
public sealed class EnergyLabelAnimation : StateUIElement
{
    private const float AnimationDuration = 1.4f, ScaleSeconds = 0.2f;

    private readonly Kit.Words _energyAmountText = new(size: 54);
    private readonly Kit.Words _decreaseText = new("-1", 62) { Color = Color.Hex("#FF8A7A") };
    private bool _isEnergyUsed;
    private Routine _decreaseAnimation;
    private Tween _decreaseTextTween, _scaleTween;

    public EnergyLabelAnimation()
        : base(State.InGame)
    {
        (Pin, Position, Size, Touches) = (Pin.Top with { Pivot = new(0.5f) }, new(0, -82), new(270, 90), Touches.None);
        Children =
        [
            new Kit.Plate("shade") { Pin = Pin.Fill },
            new Kit.Icon("energy", 96).Middle(34, 45),
            _energyAmountText.Around(122, 45, 90, 70),
            _decreaseText.Around(214, 45, 84, 76),
        ];
    }

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override void Setup()
    {
        base.Setup();
        Energy.OnEnergyUsed += _ => _isEnergyUsed = true;
    }

    /// <summary>A run that goes on after a revive has cost nothing new.</summary>
    public override void Init()
    {
        if (_isEnergyUsed)
        {
            _isEnergyUsed = false;
            Active = true;
            int energy = Energy.GetCurrentEnergy();
            _energyAmountText.Text = BalanceFormatter.Format(energy, energy >= 1000 ? 1 : 0);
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
        // Exit stops the routine but not its tweens, so one from an earlier showing may still be
        // running and would pull at the same scale.
        _scaleTween.Kill();
        _scaleTween = ScaleTo(1, ScaleSeconds).From(0).Ease(Ease.OutBack);
        _decreaseTextTween.Kill();
        _decreaseTextTween = _decreaseText.FadeTo(1, AnimationDuration).From(0);
        // The pop-in of 0.2 s runs within this wait, so the whole showing takes 1.4 + 0.2 = 1.6 s.
        yield return Wait.Seconds(AnimationDuration);
        _scaleTween = ScaleTo(0, ScaleSeconds).Ease(Ease.InBack);
        yield return Wait.Seconds(ScaleSeconds);
        Active = false;
    }
}
