using Engine;
using Game.Integration;
using Game.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Shows each blessing's icon, bright while it is active, and a dot while any is not.</summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>, IHomeWidget
{
    private const float IconSize = 74;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];

    public BlessingsButton()
        : base("blessing")
    {
        IconView.Active = false;
        foreach (var (index, blessing) in Offer.Config.Blessings.Index())
        {
            _switchViews.Add((blessing, Add(new Kit.Icon(blessing.Icon.Name, IconSize).CenterAt(42 + index * 40, 42 + index * 38))));
        }

        Add(Dot);
        Offer.OnBlessingStatusChange += _ => UpdateView();
    }

    public Kit.NotificationDot Dot { get; } = new(46);

    protected override void HandleClick()
    {
        OmbreluxLogger.Current.BlessingIconTapped();
        base.HandleClick();
    }

    protected override void UpdateView()
    {
        foreach (var (blessing, icon) in _switchViews)
        {
            icon.Color = Offer.IsBlessingActive(blessing) ? Color.White : Kit.DisabledTint with { A = 1 };
        }

        Dot.Active = Offer.IsAnyBlessingInactive();
    }
}
