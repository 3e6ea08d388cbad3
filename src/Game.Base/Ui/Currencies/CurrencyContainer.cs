using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>A row of the results screen: the amount of one currency earned in the level, and its multiplier.</summary>
public sealed class CurrencyContainer : Element
{
    private const float CountSeconds = 0.6f, MultiplyAnimationDuration = 0.4f, DelayAnimationDuration = 0.2f;

    private readonly Kit.Text _rewardTextMesh;
    private readonly Kit.Tag _multiplierLabel;
    private float _shownValue;
    private Tween _multiplyTween;

    public CurrencyContainer(CurrencyType currencyType, string icon, Color color)
    {
        CurrencyType = currencyType;
        Size = new(580, 108);
        Children =
        [
            new Kit.Panel("inset_dark") { Anchor = Anchor.Fill },
            new Kit.Icon(icon, 100).CenterAt(80, 54),
            _rewardTextMesh = new Kit.Text(size: 76) { Color = color, TabularDigits = true }.At(140, 8, 370, 92),
            _multiplierLabel = new Kit.Tag(UIColor.Green, "", 42) { Anchor = Anchor.TopRight.WithCenterPivot(), Position = new(-30, -8), Active = false },
        ];
    }

    public static float AnimationDuration => MultiplyAnimationDuration + DelayAnimationDuration;

    public CurrencyType CurrencyType { get; }

    public string Text => _rewardTextMesh.Text;

    /// <summary>Counts up to the value; the row stays hidden if nothing was earned.</summary>
    public void Init(float value)
    {
        _multiplierLabel.Active = false;
        Active = value > 0;
        if (Active)
        {
            CountTo(value, CountSeconds).From(0);
        }
    }

    /// <summary>Shows the multiplier and counts up to the total.</summary>
    public void ShowMultiplied(float total, float multiplier)
    {
        _multiplierLabel.Active = true;
        _multiplierLabel.Text = BalanceFormatter.Format(multiplier, 1, prefix: "x");
        _multiplierLabel.ScaleTo(1, 0.3f).From(0).Ease(Ease.OutBack.Overshoot(3));
        CountTo(total, MultiplyAnimationDuration).From(total / multiplier).Delay(DelayAnimationDuration);
    }

    public void Exit()
    {
        _multiplyTween.Kill();
        Active = false;
    }

    private Tween CountTo(float value, float seconds)
    {
        _multiplyTween.Kill();
        return _multiplyTween = Tween.To(
            this, static container => container._shownValue, static (container, shown) => container.RefreshValueText(shown), value, seconds).Ease(Ease.Linear);
    }

    /// <summary>The balance leaves out parts of a coin. Only the difference between two balances adds up with it.</summary>
    private void RefreshValueText(float value)
    {
        _shownValue = value;
        _rewardTextMesh.Text = BalanceFormatter.FormatAmount(MathF.Floor(CurrencyType.Balance()) - CurrencyType.WholeBalanceBefore(value));
    }
}
