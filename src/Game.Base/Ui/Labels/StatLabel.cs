using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The text of one stat. Its value can roll to a new number, flashing green or red.</summary>
public sealed class StatLabel : Kit.Text
{
    private const float RollDelay = 0.25f, RollSeconds = 0.8f, FlashSeconds = 0.4f;

    private Color _defaultColor = Color.White;
    private Sequence _valueSequence;
    private StatType _statType;
    private string _labelPrefix = "";
    private string _undefinedText = StatsDisplayConfig.Undefined;
    private bool _asGlobalStat;
    private Action? _writeText;

    public StatLabel(float size = 36)
        : base(size: size) => Size = new(420, size * 1.35f);

    public static Color NegativeColor => Color.FromHex("#FF6B6B");

    private bool IsOnLightBackground => TextStyle == TextStyle.Plain;

    /// <summary>The value shown at this moment.</summary>
    public float Value { get; private set; }

    /// <param name="undefinedText">Shown for a stat without display data.</param>
    public void Setup(string undefinedText)
    {
        _undefinedText = undefinedText;
        TakeDefaultColor();
        Active = false;
    }

    /// <summary>Replaces the stat's standard format.</summary>
    public void WriteWith(Action writeText) => _writeText = writeText;

    /// <summary>Flashes return to the colour that the label has now.</summary>
    public void TakeDefaultColor()
    {
        _valueSequence.Complete(); // a running flash must not become the default colour
        _defaultColor = Color;
    }

    public void Init(float value, StatType statType, string labelPrefix = "", bool asGlobalStat = false)
    {
        (_statType, _labelPrefix, _asGlobalStat) = (statType, labelPrefix, asGlobalStat);
        Active = true;
        ShowValue(value);
    }

    /// <summary>Shows a value at once, ending any roll.</summary>
    public void ShowValue(float value)
    {
        StopRolling();
        SetValue(value);
    }

    public void SetValue(float value)
    {
        Value = value;
        RefreshText();
    }

    public void ChangeStatType(StatType statType)
    {
        _statType = statType;
        RefreshText();
    }

    /// <summary>Rolls from the value shown now to a new one.</summary>
    public void ChangeValue(float targetValue)
    {
        if (targetValue == Value)
        {
            ShowValue(targetValue);
            return;
        }

        _valueSequence.Kill();
        _valueSequence = Sequence.Of(this)
            .Interval(RollDelay)
            .Append(Tween.To(this, static label => label.Value, static (label, value) => label.SetValue(value), targetValue, RollSeconds).Ease(Ease.OutExpo))
            .Join(TintTo(GetFlashColor(targetValue > Value)).Ease(Ease.OutQuart))
            .Append(TintTo(_defaultColor).Ease(Ease.InQuart));
    }

    public void StopRolling()
    {
        _valueSequence.Kill();
        Color = _defaultColor;
    }

    private Color GetFlashColor(bool isGain) => IsOnLightBackground ? (isGain ? Kit.Green : Kit.Crimson) : (isGain ? Kit.Lime : NegativeColor);

    private void RefreshText()
    {
        if (_writeText != null)
        {
            _writeText();
        }
        else
        {
            Text = _labelPrefix + StatsDisplayConfig.Current.GetStatText(_statType, Value, undefinedText: _undefinedText, asGlobalStat: _asGlobalStat);
        }
    }

    private Tween TintTo(Color color) => Tween.To(this, static label => label.Color, static (label, tint) => label.Color = tint, color, FlashSeconds);
}
