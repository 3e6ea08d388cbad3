using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// The crowd's power on the home screen, and beside it what blessings add. On return from another panel it plays what was gained in the meantime.
/// </summary>
public sealed class IdleStatsPanel : Element
{
    internal static readonly Color GainColor = Color.FromHex("#9BF57E");

    private const float GainPause = 0.3f, FlightSeconds = 0.6f, LineHeight = 80;

    /// <summary>Far enough above the power that a tap on the lines starts the run.</summary>
    private const float LineY = 132;

    private static readonly string _powerPrefix = "POWER".Color("#F6F6F6");
    private static readonly (UpgradeType Upgrade, StatType Stat)[] _animatedUpgrades =
        [(UpgradeType.Income, StatType.Income), (UpgradeType.FireRate, StatType.FireRate), (UpgradeType.Range, StatType.Range)];

    private readonly Kit.Text _powerText = new(size: 40) { Color = Kit.Gold };
    private readonly Kit.Text _blessingText = new(size: 34) { Color = GainColor };
    private readonly Element _blessing;
    private readonly GainLine _gainLine = new(countSeconds: 0.72f, holdSeconds: 1.2f);
    private readonly EraStartLabel _eraStartLabel = new() { Position = new(0, LineY) };
    private readonly Dictionary<UpgradeType, float> _lastDisplayedUpgrades = [];
    private float _power;
    private bool _ignoreStatsChanges;
    private Coroutine _delayedUpdate;
    private Tween _punchTween;

    public IdleStatsPanel()
    {
        Size = new(448, 64);
        _blessing = new Element { Children = [new Kit.Panel("shade") { Anchor = Anchor.Fill }, new Kit.Icon("blessing", 54).CenterAt(30, 29), _blessingText.At(54, 4, 78, 50)] };
        Children =
        [
            new Kit.Panel("shade") { Anchor = Anchor.Fill },
            new Kit.Icon("battle", 58).CenterAt(42, 31),
            _powerText.At(78, 4, 296, 56),
            StatsButton = new Kit.IconButton("info", 68) { OnClick = static () => UIManager.Instance.GetDialog<IdleStatsInfoDialog>().Init() }.CenterAt(416, 32),
            _eraStartLabel,
            _gainLine,
            _blessing.At(454, 3, 138, 58),
        ];
    }

    public Button StatsButton { get; }

    public static float GetUpgradeValue(UpgradeType upgradeType)
    {
        var stats = StatsCalculator.Instance;
        return upgradeType switch
        {
            UpgradeType.FireRate => stats.GetBaseStat(StatType.FireRate),
            UpgradeType.Range => stats.GetBaseStat(StatType.Range),
            UpgradeType.Income => stats.GetIncome(StatSourceFlag.CrowdOnly) - 1,
            UpgradeType.TimeMachine => PlayerData.Current.TimeMachineLevel,
            UpgradeType.AddWarrior => stats.GetStat(StatType.AddWarrior, StatSourceFlag.CrowdOnly) - 1,
            UpgradeType.Evolve => stats.GetStat(StatType.WarriorUpgrade, StatSourceFlag.CrowdOnly),
            _ => throw new ArgumentOutOfRangeException(nameof(upgradeType), upgradeType, null),
        };
    }

    public void Setup()
    {
        RememberUpgrades();
        PlayerManager.OnPlayerIdleUpgraded += DelayedUpdateStats;
        PlayerManager.OnPlayerRecalculateStatsChange += DelayedUpdateStats;
        PlayerData.OnSavedShotCountChanged += _ => DelayedUpdateStats();
        CrowdController.OnIncreaseWarriorCount += _ => DelayedUpdateStats();
        StatsCalculator.OnStatChange += _ => DelayedUpdateStats();
    }

    public void Init()
    {
        SetPowerText(_power = CrowdPower.CalculateLasting());
        ShowBlessing();
        DelayedUpdateStats();
    }

    public void Exit() => _gainLine.Stop();

    public void OnUnfocus()
    {
        if (!_ignoreStatsChanges)
        {
            RememberUpgrades(); // what was bought on the home screen is no news on return
        }

        _gainLine.Stop();
        SetPowerText(_power);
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

    /// <summary>Lets an upgrade's gain fly from its button to the power, or to the balance that it will fill.</summary>
    /// <param name="currency">Null for the power.</param>
    public void ShowUpgrade(Element source, string gain, CurrencyType? currency)
    {
        var target = currency == null ? _powerText : (Element?)UIManager.Instance.CurrencyUIController.GetActiveLabel(currency.Value, out _) ?? _powerText;
        var text = Add(new Kit.Text(gain, 60) { Size = new(220, 76), Color = currency == null ? GainColor : Kit.Gold });
        text.WorldPosition = GetCenter(source);
        text.ScaleTo(1, FlightSeconds / 3).From(0.6f).Ease(Ease.OutBack);
        text.MoveTo(GetCenter(target), FlightSeconds).Ease(Ease.InOutQuad).OnComplete(text.Destroy);
    }

    /// <summary>Plays the gains since the last call; losses are not announced.</summary>
    public void UpdateStats()
    {
        if (_ignoreStatsChanges)
        {
            return;
        }

        _gainLine.Stop();
        float lastPower = _power;
        float power = _power = CrowdPower.CalculateLasting();
        ShowBlessing();
        _eraStartLabel.Compare(power);
        _gainLine.Position = new(0, _eraStartLabel.Active ? LineY + LineHeight : LineY);
        SetPowerText(MathF.Min(lastPower, power));
        if (power > lastPower)
        {
            string gain = GainLine.Difference(BalanceFormatter.Format(power - lastPower, 1, true));
            _gainLine.Append(lastPower, power, ShowGrowingPower, GainPause, ShowNewPower);

            string ShowGrowingPower(float value)
            {
                SetPowerText(value); // counts in its own place, so the line above needs only the gain
                return gain;
            }
        }

        foreach (var (upgrade, stat) in _animatedUpgrades)
        {
            float last = _lastDisplayedUpgrades[upgrade];
            float current = _lastDisplayedUpgrades[upgrade] = GetUpgradeValue(upgrade);
            if (current > last)
            {
                _gainLine.Append(last, current, value => FormatGain(stat, value, current - last), GainPause);
            }
        }
    }

    private static Vector3 GetCenter(Element element) => element.ToWorld(new(element.Rectangle.Center, 0));

    private static string FormatGain(StatType stat, float value, float difference)
    {
        var display = StatsDisplayConfig.Current.GetStatDisplayData(stat);
        return $"{display?.Prefix} {display?.GetPostfix(isShortened: true)} {Format(value, forceDigits: true)}{GainLine.Difference(Format(difference, forceDigits: false))}";

        // One level of range is a few hundredths.
        string Format(float number, bool forceDigits) => stat == StatType.Income
            ? BalanceFormatter.FormatUpgradeValue(number, StatModifierType.Percentage, 1, forceDigits, prefix: "+")
            : $"+{BalanceFormatter.Format(number, 2, forceDigits)}";
    }

    private void RememberUpgrades()
    {
        foreach (var (upgrade, _) in _animatedUpgrades)
        {
            _lastDisplayedUpgrades[upgrade] = GetUpgradeValue(upgrade);
        }
    }

    private IEnumerator<Wait> UpdateNextFrame()
    {
        yield return Wait.Frame;
        if (_ignoreStatsChanges)
        {
            yield break;
        }

        float lastPower = _power;
        _power = CrowdPower.CalculateLasting();
        ShowBlessing();
        _eraStartLabel.Compare(_power);
        if (_power != lastPower)
        {
            ShowNewPower();
        }
    }

    private void ShowBlessing()
    {
        int percentage = _power > 0 ? (int)MathF.Round(100 * (CrowdPower.Calculate() / _power - 1)) : 0;
        _blessing.Active = percentage > 0;
        _blessingText.Text = RecurringText.Of($"+{percentage}%");
    }

    private void ShowNewPower()
    {
        SetPowerText(_power);
        _punchTween.Complete();
        _punchTween = _powerText.Punch(TransformChannel.Scale, new Vector3(0.2f), 0.3f, vibrato: 1);
    }

    /// <summary>Abbreviated values keep decimals: "1K" would stand still through many upgrades.</summary>
    private void SetPowerText(float value) =>
        _powerText.Text = RecurringText.Of($"{_powerPrefix}   {BalanceFormatter.Format(value, value < 100 ? 1 : value < 1000 ? 0 : 2)}");
}
