using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>
/// Shows each blessing's icon, bright while it is active, and a dot while any is not. Below stands the power that is missing without it, or for
/// how many runs the blessings last.
/// </summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>, IHomeWidget
{
    private const float NoticeSeconds = 3;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];
    private readonly Kit.Text _statusText = new(size: 28);
    private (int InactiveCount, float Power) _shownState;

    public BlessingsButton()
        : base("blessing", "Blessings")
    {
        var blessings = Offer.Config.Blessings;
        foreach (var (index, blessing) in blessings.Index())
        {
            var icon = IconView.Add(new Kit.Icon(blessing.Icon.Name, 50) { Position = new((index - (blessings.Count - 1) / 2f) * 76, -18) });
            _switchViews.Add((blessing, icon));
        }

        Add(_statusText.CenterAt(61, 148, 160, 36));
        Add(Dot);
        Offer.OnBlessingStatusChange += _ => UpdateView();
    }

    public NewsDot Dot { get; } = new(46);

    /// <summary>Empty while the blessings that raise the power are active.</summary>
    public string MissingPowerText { get; private set; } = "";

    /// <summary>Tells the end of a blessing here, where a tap renews it.</summary>
    public override void Init()
    {
        base.Init();
        if (Offer.EndedBlessings.Count > 0)
        {
            string bonuses = string.Join(", ", Offer.EndedBlessings.Select(GetBonusText));
            Offer.EndedBlessings.Clear();
            UIManager.Instance.NotificationBoxController.DisplayNotification($"Tap Blessings to renew {bonuses}", this, stayOnScreenDuration: NoticeSeconds);
        }
    }

    protected override void HandleClick()
    {
        OmbreluxLogger.Current.BlessingIconTapped();
        base.HandleClick();
    }

    protected override void UpdateView()
    {
        int inactiveCount = 0, runsLeft = int.MaxValue;
        foreach (var (blessing, icon) in _switchViews)
        {
            bool isActive = Offer.IsBlessingActive(blessing);
            icon.Color = isActive ? Color.White : Kit.DisabledTint with { A = 1 };
            inactiveCount += isActive ? 0 : 1;
            runsLeft = isActive ? Math.Min(runsLeft, Offer.CountRunsLeft(blessing)) : runsLeft;
        }

        Dot.SetReasons(inactiveCount > 0 ? 1u : 0, areSeen: false);
        float power = CrowdPower.Calculate();
        if ((inactiveCount, power) != _shownState) // the text costs too much for each time that the home screen slides in
        {
            _shownState = (inactiveCount, power);
            var missing = _switchViews.Where(view => !Offer.IsBlessingActive(view.Blessing)).Select(view => GetBonus(view.Blessing)).ToList();
            MissingPowerText = PowerGain.DescribeRise(PowerGain.Calculate(StatSourceFlag.Blessing, missing));
        }

        _statusText.Text = MissingPowerText.Length == 0 && runsLeft < int.MaxValue ? ActiveBlessingsLabel.DescribeRunsLeft(runsLeft) : MissingPowerText;
    }

    private string GetBonusText(Blessing blessing) =>
        StatsDisplayConfig.Current.GetStatText(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel), StatDisplayType.TextOnly);

    private StatModification GetBonus(Blessing blessing) =>
        StatModification.CreateStatModification(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel));
}
