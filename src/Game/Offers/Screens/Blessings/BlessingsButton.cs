using Engine;
using Game.Integration;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Shows each blessing's icon, bright while it is active, and a dot while any is not.</summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>
{
    private const float NoticeSeconds = 3;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];
    private readonly Kit.NotificationDot _indicator = new(46);

    public BlessingsButton()
        : base("blessing", "Blessings")
    {
        var blessings = Offer.Config.Blessings;
        foreach (var (index, blessing) in blessings.Index())
        {
            var icon = IconView.Add(new Kit.Icon(blessing.Icon.Name, 50) { Position = new((index - (blessings.Count - 1) / 2f) * 76, -18) });
            _switchViews.Add((blessing, icon));
        }

        Add(_indicator);
        Offer.OnBlessingStatusChange += _ => UpdateView();
    }

    /// <summary>A run that wins an era has no results that could tell which blessings have ended.</summary>
    public override void Init()
    {
        base.Init();
        if (Offer.EndedBlessings.Count > 0)
        {
            UIManager.Instance.NotificationBoxController.DisplayNotification(EndedBlessingsLabel.TakeNotice(Offer), this, stayOnScreenDuration: NoticeSeconds);
        }
    }

    protected override void HandleClick()
    {
        OmbreluxLogger.Current.BlessingIconTapped();
        base.HandleClick();
    }

    protected override void UpdateView()
    {
        _indicator.Active = Offer.IsAnyBlessingInactive();
        foreach (var (blessing, icon) in _switchViews)
        {
            icon.Color = Offer.IsBlessingActive(blessing) ? Color.White : Kit.DisabledTint with { A = 1 };
        }
    }
}
