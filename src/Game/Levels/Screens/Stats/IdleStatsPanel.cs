using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// The crowd's power on the home screen, and beside it what blessings add. On return from another panel it counts up by what was gained in the meantime.
/// </summary>
public sealed class IdleStatsPanel : Element
{
    internal static readonly Color GainColor = Color.FromHex("#9BF57E");

    private const float CountSeconds = 0.8f, FlightSeconds = 0.6f;

    /// <summary>Far enough above the power that a tap on the line starts the run.</summary>
    private const float LineY = 132;

    private static readonly string _powerPrefix = "POWER".Color("#F6F6F6");

    private readonly Kit.Text _powerText = new(size: 40) { Color = Kit.Gold };
    private readonly Kit.Text _blessingText = new(size: 34) { Color = GainColor };
    private readonly Element _blessing;
    private readonly EraStartLabel _eraStartLabel = new() { Position = new(0, LineY) };
    private float _power;
    private bool _ignoreStatsChanges;
    private Coroutine _delayedUpdate;
    private Tween _counting, _punchTween;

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
            _blessing.At(454, 3, 138, 58),
        ];
    }

    public Button StatsButton { get; }

    public void Setup()
    {
        PlayerManager.OnPlayerIdleUpgraded += DelayedUpdateStats;
        PlayerManager.OnPlayerRecalculateStatsChange += DelayedUpdateStats;
        PlayerData.OnSavedShotCountChanged += _ => DelayedUpdateStats();
        CrowdController.OnIncreaseWarriorCount += _ => DelayedUpdateStats();
        StatsCalculator.OnStatChange += _ => DelayedUpdateStats();
    }

    public void Init()
    {
        SetPowerText(_power = CrowdPower.Calculate());
        ShowBlessing();
        DelayedUpdateStats();
    }

    public void Exit() => StopCounting();

    public void OnUnfocus()
    {
        StopCounting();
        _ignoreStatsChanges = true;
    }

    public void OnFocusComplete()
    {
        _ignoreStatsChanges = false;
        UpdateStats();
    }

    /// <summary>Shows the new power at once, one frame later, when the crowd has applied the change.</summary>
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

    /// <summary>Counts up to the new power; a loss is not announced.</summary>
    public void UpdateStats()
    {
        if (_ignoreStatsChanges)
        {
            return;
        }

        float last = _power;
        _power = CrowdPower.Calculate();
        ShowBlessing();
        _eraStartLabel.Compare(_power);
        StopCounting();
        if (_power > last)
        {
            _powerText.Color = GainColor;
            _counting = Tween.To(this, static panel => panel._power, static (panel, value) => panel.SetPowerText(value), _power, CountSeconds).From(last).OnComplete(ShowNewPower);
        }
    }

    private static Vector3 GetCenter(Element element) => element.ToWorld(new(element.Rectangle.Center, 0));

    private IEnumerator<Wait> UpdateNextFrame()
    {
        yield return Wait.Frame;
        if (_ignoreStatsChanges)
        {
            yield break;
        }

        float lastPower = _power;
        _power = CrowdPower.Calculate();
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
        StopCounting();
        _punchTween.Complete();
        _punchTween = _powerText.Punch(TransformChannel.Scale, new Vector3(0.2f), 0.3f, vibrato: 1);
    }

    private void StopCounting()
    {
        _counting.Kill();
        _powerText.Color = Kit.Gold;
        SetPowerText(_power);
    }

    /// <summary>Abbreviated values keep decimals: "1K" would stand still through many upgrades.</summary>
    private void SetPowerText(float value) =>
        _powerText.Text = RecurringText.Of($"{_powerPrefix}   {BalanceFormatter.Format(value, value < 100 ? 1 : value < 1000 ? 0 : 2)}");
}
