using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>
/// Shows each blessing's icon, bright while it is active. While any is not, a green label below says that a tap turns it on, and what that
/// adds; afterwards, a tick and for how many runs the blessings last.
/// </summary>
[HomeWidget(HomeArea.Left, order: 2)]
public sealed class BlessingsButton : OfferButton<BlessingsOffer>, IHomeWidget
{
    private const float NoticeSeconds = 3;

    private readonly List<(Blessing Blessing, Kit.Icon Icon)> _switchViews = [];
    private readonly Kit.PriceTag _switchLabel = new(30);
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

        _switchLabel.Show(UIColor.Green, "TURN ON");
        Add(new Element { HitTest = HitTestMode.Block }.At(-14, 122, 150, 96)); // a tap on the label must not start the run
        Add(_switchLabel.CenterAt(61, 160, 142, 52));
        Add(_statusText);
        Add(Dot);
        Offer.OnBlessingStatusChange += _ => UpdateView();
    }

    public Kit.NotificationDot Dot { get; } = new(46);

    /// <summary>What a tap would add, empty if that is nothing.</summary>
    public string MissingBonusText { get; private set; } = "";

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

        Dot.Active = inactiveCount > 0;
        float power = CrowdPower.Calculate();
        if ((inactiveCount, power) != _shownState) // the text costs too much for each time that the home screen slides in
        {
            _shownState = (inactiveCount, power);
            MissingBonusText = DescribeMissingBonus();
        }

        bool isOff = MissingBonusText.Length > 0;
        _switchLabel.Active = isOff;
        _statusText.CenterAt(61, isOff ? 202 : 152, 160, 36);
        _statusText.Text = isOff || runsLeft == int.MaxValue ? MissingBonusText : RecurringText.Of($"{"tick".SpriteName()} {ActiveBlessingsLabel.DescribeRunsLeft(runsLeft)}");
    }

    /// <summary>The power, or else the coins, which are worth nothing in an era with other prices.</summary>
    private string DescribeMissingBonus()
    {
        var missing = _switchViews.Where(view => !Offer.IsBlessingActive(view.Blessing)).Select(view => GetBonus(view.Blessing)).ToList();
        var gain = BonusGain.Calculate(StatSourceFlag.Blessing, missing);
        bool hidesCoins = gain.Power >= PowerGain.Noticeable || GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType != CurrencyType.Coin;
        return (gain with { Coins = hidesCoins ? 0 : gain.Coins }).Describe();
    }

    private string GetBonusText(Blessing blessing) =>
        StatsDisplayConfig.Current.GetStatText(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel), StatDisplayType.TextOnly);

    private StatModification GetBonus(Blessing blessing) =>
        StatModification.CreateStatModification(blessing.StatType, blessing.GetBonus(Offer.GetBlessingData(blessing).BlessingLevel));
}
