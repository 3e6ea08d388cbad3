using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A line with one stat, which counts to a new value while flashing green or red.</summary>
public sealed class StatLabel : Kit.Text
{
    private const float Delay = 0.25f, CountSeconds = 0.8f, FlashSeconds = 0.4f;

    private static readonly Color _negativeColor = Color.FromHex("#FF7A6E");

    private Color _defaultColor = Color.White;
    private Sequence _valueSequence;
    private float _value;
    private StatType _statType;
    private string _labelPrefix = "";
    private string _undefinedText = StatsDisplayConfig.Undefined;
    private bool _asGlobalStat;

    public StatLabel(float size = 36)
        : base(size: size) => Size = new(420, size * 1.35f);

    public void Setup(string undefinedText)
    {
        _defaultColor = Color;
        _undefinedText = undefinedText;
        Active = false;
    }

    public void Init(float value, StatType statType, string labelPrefix = "", bool asGlobalStat = false)
    {
        StopCounting();
        _statType = statType;
        _labelPrefix = labelPrefix;
        _asGlobalStat = asGlobalStat;
        Active = true;
        SetValue(value);
    }

    public void Exit()
    {
        StopCounting();
        Text = " ";
        Active = false;
    }

    public void SetValue(float value)
    {
        _value = value;
        Text = _labelPrefix + StatsDisplayConfig.Current.GetStatText(_statType, value, undefinedText: _undefinedText, asGlobalStat: _asGlobalStat);
    }

    public void ChangeStatType(StatType statType)
    {
        _statType = statType;
        SetValue(_value);
    }

    public void ChangeValue(float targetValue)
    {
        Active = true;
        StopCounting();
        SetValue(_value);
        if (targetValue != _value)
        {
            _valueSequence = Sequence.Of(this)
                .Interval(Delay)
                .Append(Tween.To(this, static label => label._value, static (label, value) => label.SetValue(value), targetValue, CountSeconds).Ease(Ease.OutExpo))
                .Join(FlashTo(targetValue > _value ? Kit.Lime : _negativeColor).Ease(Ease.OutQuart))
                .Append(FlashTo(_defaultColor).Ease(Ease.InQuart));
        }
    }

    private Tween FlashTo(Color color) => Tween.To(this, static label => label.Color, static (label, value) => label.Color = value, color, FlashSeconds);

    private void StopCounting()
    {
        _valueSequence.Kill();
        Color = _defaultColor;
    }
}
