using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>What the energy cap offer gives: the instant energy, the raised cap, and how long the raise lasts or has left.</summary>
public sealed class EnergyCapView : Element
{
    public const float Width = 600, Height = 200;

    private readonly Kit.RewardView _energyReward = new(UIColor.Blue, "energy", "", 180);
    private readonly Kit.Text _capacityLabel = new(size: 46);
    private readonly Kit.ProgressBar _energyFill = new(UIColor.Orange);
    private readonly Kit.Countdown _durationLabel;
    private Sequence _energyCapIncreaseSequence;

    public EnergyCapView(bool hasSmallCapitals = false) => Children =
    [
        _energyReward.CenterAt(90, 100),
        _capacityLabel.At(200, 6, 400, 72),
        _energyFill.At(210, 86, 380, 50),
        _durationLabel = new Kit.Countdown("Active for: <color=#FFE14D>", 36) { HasSmallCapitals = hasSmallCapitals }.At(200, 144, 400, 50),
    ];

    public void UpdateTexts()
    {
        var settings = EnergyCapOffer.Settings;
        var energy = EnergyManager.Instance.EnergyController;
        var boost = energy.GetActiveEnergyCapBoost(EnergyCapBoostType.EnergyCapOffer);
        int cap = energy.EnergyRemoteConfig.MaxEnergy;
        int raised = cap + (boost?.Amount ?? settings.MaxEnergyCapIncreaseAmount);
        _energyReward.AmountLabel.Text = RecurringText.Of($"{settings.InstantEnergyRewardAmount}");
        _capacityLabel.Text = RecurringText.Of($"{cap} {"Right_Arrow_".SpriteName()} {RecurringText.Of($"{raised}").Color(Kit.Lime).SizeByPercentage(120)}");
        if (boost?.RemainingTime(GameClock.Now) is { Ticks: > 0 } left)
        {
            _durationLabel.CountFor(left);
        }
        else
        {
            _durationLabel.Show(TimeSpan.FromSeconds(settings.EnergyCapActiveTimeInSeconds));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _energyFill.Progress = 0.5f;
        _energyCapIncreaseSequence = Sequence.Of(this).Interval(2).Append(FillTo(1, 1)).Interval(2).Append(FillTo(0.5f, 0.2f)).Loop();
    }

    protected override void OnDisabled()
    {
        _energyCapIncreaseSequence.Kill();
        base.OnDisabled();
    }

    private Tween FillTo(float progress, float seconds) =>
        Tween.To(_energyFill, static bar => bar.Progress, static (bar, value) => bar.Progress = value, progress, seconds).Ease(Ease.Linear);
}
