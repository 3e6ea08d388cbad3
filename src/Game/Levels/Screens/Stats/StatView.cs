using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The row of one stat. Its value can roll to a new number, flashing green or red.</summary>
public class StatView : Kit.StatRow, IPoolable
{
    private const float RollDelay = 0.25f, RollSeconds = 0.8f, FlashSeconds = 0.4f;

    private static readonly Color _positiveColor = Kit.Lime;

    private Color _defaultColor = Color.White;
    private Sequence _valueSequence;
    private RefreshStatViewValueTextDelegate? _statValueTextDelegate;
    private bool _useShortenedPostfix;

    /// <summary>Writes the value text in place of the stat's standard format.</summary>
    public delegate void RefreshStatViewValueTextDelegate(StatView view, Label valueText, StatType statType, float value);

    public static Color NegativeColor => Color.FromHex("#FF6B6B");

    public StatType StatType { get; private set; }

    /// <summary>The value shown at this moment.</summary>
    public float Value { get; private set; }

    /// <param name="labelPrefix">The row's name, or the text in front of the stat's own name.</param>
    /// <param name="showStatPostfix">True to append the stat's own name.</param>
    public void Setup(
        StatType statType, string labelPrefix = "", RefreshStatViewValueTextDelegate? valueTextDelegate = null, bool showStatPostfix = true, bool isShortenedPostfix = false)
    {
        _valueSequence.Complete(); // a running flash must not become the default colour
        StatType = statType;
        _statValueTextDelegate = valueTextDelegate;
        _useShortenedPostfix = isShortenedPostfix;
        _defaultColor = ValueLabel.Color;
        if (StatsDisplayConfig.Current.GetStatDisplayData(statType) is { } data)
        {
            Emoji.Text = data.Prefix;
            NameLabel.Text = showStatPostfix ? labelPrefix + data.GetPostfix(isShortenedPostfix) : labelPrefix;
        }
    }

    public void OverrideStatNameText(string statName) => NameLabel.Text = statName;

    /// <summary>Shows a value at once, ending any roll.</summary>
    public void Init(float value)
    {
        StopRolling();
        SetValue(value);
    }

    public void Show(float value, bool isAnimated)
    {
        if (isAnimated)
        {
            ChangeValue(value);
        }
        else
        {
            Init(value);
        }
    }

    public void SetValue(float value)
    {
        Value = value;
        RefreshValueText();
    }

    public void RefreshValueText()
    {
        if (_statValueTextDelegate != null)
        {
            _statValueTextDelegate(this, ValueLabel, StatType, Value);
        }
        else
        {
            ValueLabel.Text = StatsDisplayConfig.Current.GetStatText(StatType, Value, StatDisplayType.ValueOnly, useShortenedPostfix: _useShortenedPostfix);
        }
    }

    /// <summary>Rolls from the value shown now to a new one.</summary>
    public void ChangeValue(float targetValue)
    {
        if (targetValue == Value)
        {
            Init(targetValue);
            return;
        }

        _valueSequence.Kill();
        _valueSequence = Sequence.Of(this)
            .Interval(RollDelay)
            .Append(Tween.To(this, static view => view.Value, static (view, value) => view.SetValue(value), targetValue, RollSeconds).Ease(Ease.OutExpo))
            .Join(TintTo(targetValue > Value ? _positiveColor : NegativeColor).Ease(Ease.OutQuart))
            .Append(TintTo(_defaultColor).Ease(Ease.InQuart));
    }

    public void Exit()
    {
        StopRolling();
        ValueLabel.Text = " ";
    }

    public void OnReturnedToPool() => StopRolling();

    private void StopRolling()
    {
        _valueSequence.Kill();
        ValueLabel.Color = _defaultColor;
    }

    private Tween TintTo(Color color) => Tween.To(ValueLabel, static label => label.Color, static (label, tint) => label.Color = tint, color, FlashSeconds);
}
