using Engine;
using Game.Core;
using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The crowd's power on the home screen. On return from another panel, a line over it plays what was gained in the meantime.</summary>
public sealed class IdleStatsPanel : Element
{
    private const float SmallestShownGain = 0.05f;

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
            new Kit.Icon("battle", 58).CenterAt(42, 31),
            _totalDamageText.At(78, 4, 296, 56),
            StatsButton = new Kit.IconButton("info", 68) { OnClick = static () => UIManager.Instance.GetDialog<IdleStatsInfoDialog>().Init() }.CenterAt(416, 32),
            _gainLine,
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
            if (current > last && current < last + SmallestShownGain)
            {
                continue; // counts towards the next gain instead of reading "+0"
            }

            _lastDisplayedStats[stat] = current;
            if (current > last)
            {
                _gainLine.Append(last, current, value => FormatGain(stat, value, current - last));
            }
        }

        float lastPower = _totalDamage;
        float power = _totalDamage = CalculateTotalDamage();
        SetTotalDamageText(MathF.Min(lastPower, power));
        if (power > lastPower)
        {
            string gain = GainLine.Difference(BalanceFormatter.Format(power - lastPower, 1, true));
            _gainLine.Append(lastPower, power, value => $"{_totalDamagePrefix} {BalanceFormatter.Format(value, 1, true)}{gain}", () => SetTotalDamageText(_totalDamage));
        }
    }

    private static float GetValue(StatType stat) =>
        stat == StatType.Income ? StatsCalculator.Instance.GetStat(stat, StatSourceFlag.CrowdOnly) - 1 : StatsCalculator.Instance.GetBaseStat(stat);

    private static string FormatGain(StatType stat, float value, float difference)
    {
        var type = stat == StatType.Income ? StatModifierType.Percentage : StatModifierType.Constant;
        return $"{StatsDisplayConfig.Current.GetStatDisplayData(stat)?.Prefix} {BalanceFormatter.FormatUpgradeValue(value, type, 1, true, prefix: "+")}" +
            GainLine.Difference(BalanceFormatter.FormatUpgradeValue(difference, type, 1, prefix: "+"));
    }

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
