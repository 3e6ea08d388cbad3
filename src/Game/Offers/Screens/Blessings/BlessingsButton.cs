using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>
/// Shows each blessing's icon, bright while it is active. While any is not, a green label below says that a tap turns it on; afterwards, a tick
/// and for how many runs the blessings last.
/// </summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>, IHomeWidget
{
    private const float NoticeSeconds = 3;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];
    private readonly Kit.PriceTag _switchLabel = new(30);
    private readonly Kit.Text _statusText = new(size: 28);

    public BlessingsButton()
        : base("blessing", "Blessings")
    {
        var blessings = Offer.Config.Blessings;
        foreach (var (index, blessing) in blessings.Index())
        {
            var icon = IconView.Add(new Kit.Icon(blessing.Icon.Name, 50) { Position = new((index - (blessings.Count - 1) / 2f) * 76, -18) });
            _switchViews.Add((blessing, icon));
        }

        _switchLabel.Show(UIColor.Green, "TURN ON");
        Add(new Element { HitTest = HitTestMode.Block }.At(-14, 122, 150, 96)); // a tap on the label must not start the run
        Add(_switchLabel.CenterAt(61, 160, 142, 52));
        Add(_statusText);
        Add(Dot);
        Offer.OnBlessingStatusChange += _ => UpdateView();
    }

    public NewsDot Dot { get; } = new(46);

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
        bool isOff = inactiveCount > 0;
        _switchLabel.Active = isOff;
        _statusText.CenterAt(61, 152, 160, 36);
        _statusText.Text = isOff ? "" : RecurringText.Of($"{"tick".SpriteName()} {ActiveBlessingsLabel.DescribeRunsLeft(runsLeft)}");
    }

    private string GetBonusText(Blessing blessing) =>
        StatsDisplayConfig.Current.GetStatText(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel), StatDisplayType.TextOnly);
}
