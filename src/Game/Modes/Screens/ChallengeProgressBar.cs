using Engine;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>What is left of a boss or a horde, with the level's objective below.</summary>
public class ChallengeProgressBar : Element
{
    private const float SlideSeconds = 0.2f;

    private readonly Kit.ProgressBar _slider = new(UIColor.Red, size: 44) { Anchor = Anchor.Fill };
    private readonly Kit.Text _objective = new(size: 44) { Position = new(0, -78), Size = new(900, 64) };
    private float _max, _value, _shownValue;
    private Tween _sliderTween;

    public ChallengeProgressBar(string icon = "BossHeadCracked")
    {
        Anchor = Anchor.Top.WithCenterPivot();
        Position = new(20, -280);
        Size = new(720, 72);
        HitTest = HitTestMode.None;
        Active = false;
        Children = [_slider, _objective, new Kit.Icon("hex_boss", 140) { Children = [new Kit.Icon(icon, 88)] }.CenterAt(0, 36)];
    }

    /// <summary>True to let the number run down with the bar instead of jumping ahead of it.</summary>
    public bool CountsDown { get; init; }

    public void Init(float max, string objective)
    {
        _sliderTween.Kill();
        Active = true;
        _max = max;
        _value = max;
        _shownValue = -1;
        _objective.Text = objective;
        _slider.Progress = 1;
    }

    public void Refresh(float value) => _value = MathF.Max(0, value);

    /// <summary>Dozens of bullets can hit in one frame; the bar is updated only once.</summary>
    protected override void LateUpdate()
    {
        if (_shownValue == _value)
        {
            return;
        }

        _shownValue = _value;
        if (!CountsDown)
        {
            WriteValue(_value);
        }

        _sliderTween.Kill();
        _sliderTween = Tween.To(this, static bar => bar._slider.Progress, static (bar, fill) => bar.SetFill(fill), _max > 0 ? _value / _max : 0, SlideSeconds);
    }

    private void SetFill(float fill)
    {
        _slider.Progress = fill;
        if (CountsDown)
        {
            WriteValue(_max * fill);
        }
    }

    private void WriteValue(float value) => _slider.TextLabel.WriteNumber(MathF.Ceiling(value));
}
