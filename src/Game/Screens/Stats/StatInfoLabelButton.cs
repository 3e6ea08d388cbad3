/*
 * Shows a stat's value from a custom delegate or, without one, from the calculator. Setup chooses
 * the stat and the value's source and has to come before Init, which shows the value at once and
 * starts listening for stat changes. Later changes roll to the new number until Exit or
 * destruction ends the subscription.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>One stat's bonus with an info button. Follows changes made by pets.</summary>
public sealed class StatInfoLabelButton : Element
{
    private readonly StatView _statView = new StatView().Inset(0, 0, 88, 0);
    private StatSourceFlag _statSourceFlag;
    private GetValueDelegate? _getValueDelegate;

    public StatInfoLabelButton()
    {
        Size = new(720, 88);
        Children = [_statView, InfoButton];
        _statView.MakeFlat();
    }

    public delegate void ButtonClickedDelegate(StatInfoLabelButton label);

    public delegate float GetValueDelegate(StatInfoLabelButton label);

    public Kit.IconButton InfoButton { get; } = new("info", 76) { Anchor = Anchor.Right };

    public StatType StatType => _statView.StatType;

    /// <summary>
    /// A missing delegate makes the left side null, which selects the calculator's value.
    /// </summary>
    private float TargetValue => _getValueDelegate?.Invoke(this) ?? StatsCalculator.Instance.GetStat(StatType, _statSourceFlag);

    /// <summary>Call once.</summary>
    /// <param name="getValue">Null to show the stat's value from the given sources.</param>
    public void Setup(StatType statType, StatSourceFlag statSourceFlag, ButtonClickedDelegate? onClicked, GetValueDelegate? getValue = null)
    {
        (_statSourceFlag, _getValueDelegate) = (statSourceFlag, getValue);
        _statView.Setup(statType, valueTextDelegate: WriteValue);
        // Each call adds another handler, so a second Setup would report one click twice.
        InfoButton.Clicked += () => onClicked?.Invoke(this);
    }

    public void Init()
    {
        // Unsubscribing first leaves a single subscription however often Init is called.
        Exit();
        _statView.Init(TargetValue);
        StatsCalculator.OnStatChange += OnStatChange;
    }

    public void Exit()
    {
        _statView.Exit();
        StatsCalculator.OnStatChange -= OnStatChange;
    }

    public void RefreshValue() => _statView.ChangeValue(TargetValue);

    /// <summary>
    /// The event is static and would otherwise keep a reference to the destroyed element and go on
    /// calling it.
    /// </summary>
    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= OnStatChange;

    /// <summary>The row itself shows the stat's icon.</summary>
    private static void WriteValue(StatView view, Label text, StatType statType, float value) => text.Text =
        StatsDisplayConfig.Current.GetStatDisplayData(statType) == null ? " " : BalanceFormatter.FormatUpgradeValue(value, StatModifierType.Percentage, 1, prefix: "+");

    private void OnStatChange(StatChangeParams change)
    {
        // Changes from other sources do not update the label; the owner calls RefreshValue for
        // those.
        if (change.StatSourceFlag == StatSourceFlag.Pets)
        {
            RefreshValue();
        }
    }
}
