using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>The row of one stat. Its value can roll to a new number, flashing green or red.</summary>
public class StatView : Kit.StatRow, IPoolable
{
    private readonly StatLabel _valueLabel;
    private RefreshStatViewValueTextDelegate? _statValueTextDelegate;
    private bool _useShortenedPostfix;

    public StatView()
        : this(new StatLabel(42))
    {
    }

    private StatView(StatLabel valueLabel)
        : base(valueLabel)
    {
        _valueLabel = valueLabel;
        _valueLabel.TakeDefaultColor();
        _valueLabel.WriteWith(RefreshValueText);
    }

    /// <summary>Writes the value text in place of the stat's standard format.</summary>
    public delegate void RefreshStatViewValueTextDelegate(StatView view, Label valueText, StatType statType, float value);

    public StatType StatType { get; private set; }

    /// <summary>The value shown at this moment.</summary>
    public float Value => _valueLabel.Value;

    /// <param name="labelPrefix">The row's name, or the text in front of the stat's own name.</param>
    /// <param name="showStatPostfix">True to append the stat's own name.</param>
    public void Setup(
        StatType statType, string labelPrefix = "", RefreshStatViewValueTextDelegate? valueTextDelegate = null, bool showStatPostfix = true, bool isShortenedPostfix = false)
    {
        _valueLabel.TakeDefaultColor();
        StatType = statType;
        _statValueTextDelegate = valueTextDelegate;
        _useShortenedPostfix = isShortenedPostfix;
        if (StatsDisplayConfig.Current.GetStatDisplayData(statType) is { } data)
        {
            Emoji.Text = data.Prefix;
            NameLabel.Text = showStatPostfix ? labelPrefix + data.GetPostfix(isShortenedPostfix) : labelPrefix;
        }
    }

    public void OverrideStatNameText(string statName) => NameLabel.Text = statName;

    /// <summary>Shows a value at once, ending any roll.</summary>
    public void Init(float value) => _valueLabel.ShowValue(value);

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
    public void ChangeValue(float targetValue) => _valueLabel.ChangeValue(targetValue);

    public void Exit()
    {
        _valueLabel.StopRolling();
        ValueLabel.Text = " ";
    }

    public void OnReturnedToPool() => _valueLabel.StopRolling();
}
