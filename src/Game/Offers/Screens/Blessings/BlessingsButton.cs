using Engine;
using Game.Integration;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>
/// Shows each blessing's icon, bright while it is active, and a dot while any is not. On return from a run it says which have ended,
/// because the power falls with them.
/// </summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>
{
    private const float NoticeSeconds = 3;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];
    private readonly List<Blessing> _ended = [];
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
        Offer.OnBlessingStatusChange += StatusChanged;
    }

    public override void Init()
    {
        base.Init();
        if (_ended.Count > 0)
        {
            string title = _ended.Count == 1 ? "Blessing" : "Blessings";
            string bonuses = string.Join(", ", _ended.Select(GetBonusText));
            UIManager.Instance.NotificationBoxController.DisplayNotification($"{title} ended: {bonuses}", this, stayOnScreenDuration: NoticeSeconds);
            _ended.Clear();
        }
    }

    protected override void HandleClick()
    {
        OmbreluxIntegrationManager.Instance.OmbreluxLogger.BlessingIconTapped();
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

    private string GetBonusText(Blessing blessing) =>
        StatsDisplayConfig.Current.GetStatText(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel), StatDisplayType.TextOnly);

    private void StatusChanged(Blessing blessing)
    {
        _ended.Remove(blessing);
        if (!Offer.IsBlessingActive(blessing))
        {
            _ended.Add(blessing);
        }

        UpdateView();
    }
}
