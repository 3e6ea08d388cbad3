using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Screens;

/// <summary>The crowd's power on the home screen. On return from another panel, a line over it plays what was gained in the meantime.</summary>
public sealed class IdleStatsPanel : Element
{
    private static readonly string _totalDamagePrefix = "POWER".Color("#F6F6F6");
    private static readonly StatType[] _animatedStats = [StatType.Income, StatType.FireRate, StatType.Range];

    private readonly Kit.Text _totalDamageText = new(size: 40) { Color = Kit.Gold };
    private readonly GainLine _gainLine = new(countSeconds: 0.72f, holdSeconds: 1.2f, pauseSeconds: 0.3f);
    private readonly Dictionary<StatType, float> _lastDisplayedStats = [];
    private float _totalDamage;
    private bool _ignoreStatsChanges;
    private Coroutine _delayedUpdate;

    public IdleStatsPanel()
    {
        Size = new(448, 64);
        Children =
        [
            new Kit.Panel("shade") { Anchor = Anchor.Fill },
            _totalDamageText.At(20, 4, 354, 56),
            StatsButton = new Kit.IconButton("info", 68) { OnClick = static () => UIManager.Instance.GetDialog<IdleStatsInfoDialog>().Init() }.CenterAt(416, 32),
            _gainLine.At(0, -6, 580, 76), // between the item set's label and the rewarded video
        ];
    }

    public Button StatsButton { get; }

    public static float CalculateTotalDamage() => GameManager.Instance.PlayerManager?.GetCrowdController().Power ?? 0;

    public void Setup()
    {
        foreach (var stat in _animatedStats)
        {
            _lastDisplayedStats[stat] = GetValue(stat);
        }

        PlayerManager.OnPlayerIdleUpgraded += DelayedUpdateStats;
        PlayerManager.OnPlayerRecalculateStatsChange += DelayedUpdateStats;
        PlayerData.OnSavedShotCountChanged += _ => DelayedUpdateStats();
        CrowdController.OnIncreaseWarriorCount += _ => DelayedUpdateStats();
    }

    public void Init()
    {
        SetTotalDamageText(_totalDamage = CalculateTotalDamage());
        DelayedUpdateStats();
    }

    public void Exit() => _gainLine.Stop();

    public void OnUnfocus()
    {
        _gainLine.Stop();
        SetTotalDamageText(_totalDamage);
        _ignoreStatsChanges = true;
    }

    public void OnFocusComplete()
    {
        _ignoreStatsChanges = false;
        UpdateStats();
    }

    /// <summary>Shows the new power without a gain line, one frame later, when the crowd has applied the change.</summary>
    public void DelayedUpdateStats()
    {
        if (ActiveInScene && !_ignoreStatsChanges && _delayedUpdate.IsDone)
        {
            _delayedUpdate = Run(UpdateNextFrame());
        }
    }

    /// <summary>Plays the gains since the last call in turn; losses are not announced.</summary>
    public void UpdateStats()
    {
        if (_ignoreStatsChanges)
        {
            return;
        }

        _gainLine.Stop();
        foreach (var stat in _animatedStats)
        {
            float last = _lastDisplayedStats[stat];
            float current = GetValue(stat);
            string gain = FormatGain(stat, current - last);
            if (current > last && gain == FormatGain(stat, 0))
            {
                continue; // counts towards the next gain instead of reading "+0"
            }

            _lastDisplayedStats[stat] = current;
            if (current > last)
            {
                _gainLine.Append(last, current, value => FormatValue(stat, value) + GainLine.Difference(gain));
            }
        }

        float lastPower = _totalDamage;
        float power = _totalDamage = CalculateTotalDamage();
        string powerGain = FormatPower(power - lastPower);
        if (power <= lastPower || powerGain == FormatPower(0))
        {
            SetTotalDamageText(power);
            return;
        }

        SetTotalDamageText(lastPower);
        _gainLine.Append(
            lastPower, power, value => $"{_totalDamagePrefix} {FormatPower(value)}{GainLine.Difference(powerGain)}", () => SetTotalDamageText(_totalDamage));
    }

    /// <summary>What lies under the gain line is gone before the line can be read.</summary>
    protected override void LateUpdate() => _totalDamageText.Alpha = StatsButton.Alpha = MathF.Max(0, 1 - 4 * _gainLine.Alpha);

    private static float GetValue(StatType stat) =>
        stat == StatType.Income ? StatsCalculator.Instance.GetStat(stat, StatSourceFlag.CrowdOnly) - 1 : StatsCalculator.Instance.GetBaseStat(stat);

    private static StatModifierType TypeOf(StatType stat) => stat == StatType.Income ? StatModifierType.Percentage : StatModifierType.Constant;

    private static string FormatValue(StatType stat, float value) =>
        $"{StatsDisplayConfig.Current.GetStatDisplayData(stat)?.Prefix} {BalanceFormatter.FormatUpgradeValue(value, TypeOf(stat), 1, true, prefix: "+")}";

    private static string FormatGain(StatType stat, float gain) => BalanceFormatter.FormatUpgradeValue(gain, TypeOf(stat), 1, prefix: "+");

    private static string FormatPower(float power) => BalanceFormatter.Format(power, 1, true);

    private IEnumerator<Wait> UpdateNextFrame()
    {
        yield return Wait.Frame;
        if (!_ignoreStatsChanges)
        {
            SetTotalDamageText(_totalDamage = CalculateTotalDamage());
        }
    }

    private void SetTotalDamageText(float value) => _totalDamageText.Text = RecurringText.Of($"{_totalDamagePrefix}   {BalanceFormatter.Format(value, value < 100 ? 1 : 0)}");
}
