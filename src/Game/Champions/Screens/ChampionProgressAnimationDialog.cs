using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>Shows granted unlock tokens or shards as a bar that fills towards the champion's next price.</summary>
public sealed class ChampionProgressAnimationDialog : ChampionAnimationDialog
{
    public const float InitCompleteDuration = 2.6f;

    private const float ProgressDuration = 0.8f, MainFillLag = 0.24f;

    private readonly Kit.ProgressBar _bar = new(UIColor.Blue, size: 52) { Position = new(20, FooterY), Size = new(740, 88) };
    private readonly Kit.Icon _icon = new Kit.Icon("shard", 140).CenterAt(0, 42);
    private readonly Kit.Icon _fullMark = new Kit.Icon("tick", 120) { Anchor = Anchor.Right.WithCenterPivot() };
    private float _value, _goal;
    private Tween _pulse;

    public ChampionProgressAnimationDialog()
    {
        Add(_bar).Add(_icon);
        _bar.Add(_fullMark);
    }

    public void Init(Champion champion, CurrencyType currency, float previousValue, float finalValue, float goal)
    {
        _pulse.Kill();
        _icon.SetSprite(currency.Icon());
        _goal = goal;
        _fullMark.Active = false;
        _bar.ColorVariant = currency == CurrencyType.ChampionUnlockToken ? UIColor.Purple : UIColor.Blue;
        SetValue(previousValue);
        _bar.LeadingProgress = _bar.Progress;
        Present(champion, useWeapon: false)
            .Insert(2 * ElementOrderDelay, Pop(Stage))
            .Insert(3 * ElementOrderDelay, Pop(_bar))
            .Insert(1, FillLeadingBar(GetFill(finalValue, goal)).Ease(Ease.InOutQuart))
            .Insert(1 + MainFillLag, CountTo(finalValue).Ease(Ease.InOutQuart))
            .Callback(OnFilled)
            .Interval(ElementOrderDelay)
            .Append(Pop(ExitButton!));
    }

    public override void Exit()
    {
        _pulse.Kill();
        base.Exit();
    }

    private Tween FillLeadingBar(float target) =>
        Tween.To(_bar, static bar => bar.LeadingProgress, static (bar, fill) => bar.LeadingProgress = fill, target, ProgressDuration);

    private Tween CountTo(float target) => Tween.To(this, static dialog => dialog._value, static (dialog, value) => dialog.SetValue(value), target, ProgressDuration);

    private void SetValue(float value)
    {
        _value = value;
        _bar.Progress = GetFill(value, _goal);
        _bar.Text = BalanceFormatter.FormatFraction(MathF.Round(value), _goal);
    }

    private void OnFilled()
    {
        AudioManager.Instance.PlayAudio(_value >= _goal ? AudioTypes.CardUpgrade : AudioTypes.DiamondCollect);
        if (_value >= _goal)
        {
            _bar.ColorVariant = UIColor.Green;
            _fullMark.Active = true;
            _pulse = _bar.ScaleTo(1.05f, 0.4f).Ease(Ease.InOutCubic).Loop(mode: LoopMode.Yoyo);
        }
    }
}
