using Game.Core;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class MenuPopupTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start(store: TestGame.StoreWithAds());
    private readonly PopupController _popups = new();
    private readonly FakeFeature _feature = new();
    private readonly List<PopupType> _opened = [];

    public MenuPopupTests()
    {
        _popups.Init();
        _popups.Guards.Clear();
        _popups.Sources.RemoveAll(static source => source is not OfferPopupSource);
        _popups.Compensations.Clear();
        _popups.Guards.Add(_feature);
        _popups.Sources.Add(_feature);
        foreach (var type in Enum.GetValues<PopupType>())
        {
            _popups.Register(new FakePopup(type, _opened));
        }
    }

    private static PopupRemoteConfig Rules => Settings.Get<PopupRemoteConfig>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnIntervalHoldsAtItsStartAndEveryStepAfterIt()
    {
        int[] Levels(int step) => [.. Enumerable.Range(0, 25).Where(new LevelInterval { startLevel = 12, increaseValue = step }.Contains)];
        Assert.Equal([12, 17, 22], Levels(5));
        Assert.Equal([12, 17, 22], Levels(-5));
        Assert.Equal([12], Levels(0));
    }

    [Fact]
    public void TheTimelinePackIsOfferedFromItsFirstEraUntilItIsBought()
    {
        var rule = Rules.TimelinePack;
        LevelData.Current.CurrentLevelIndex = 26;
        Assert.False(rule.CanShow());
        LevelData.Current.timelineIndex = 1;
        Assert.True(rule.CanShow());

        var products = ProductRepositoryData.Current;
        products.ProductSaveDatas.RemoveAll(product => product.id == rule.ProductId);
        products.ProductSaveDatas.Add(new() { id = rule.ProductId, purchasedInTimeline = 1 });
        Assert.False(rule.CanShow());
        products.ResetOnTimelineComplete();
        Assert.True(rule.CanShow());
    }

    [Fact]
    public void PopupsThatOpenTogetherAreShownOneAfterAnother()
    {
        var popups = UIManager.Instance.PopupController;
        var lower = popups.Register(new FakePopup(PopupType.Default, []));
        var upper = popups.Register(new FakePopup(PopupType.Default, []));
        popups.TriggerPopup(lower);
        popups.TriggerPopup(upper);
        Assert.Equal((false, true), (lower.Visible, upper.Visible));

        upper.Exit();
        Assert.True(lower.Visible);
    }

    [Fact]
    public void OnePopupOpensAtAVisitAndTheOthersFollowInTurn()
    {
        LevelData.Current.eraIndex = 3;
        LevelData.Current.CurrentLevelIndex = 6;
        Game.Integration.AdData.Current.SetAds(false);
        _popups.AddPopupToQueue(PopupType.EnergyJar);
        _popups.AddPopupToQueue(PopupType.EnergyJar);
        foreach (var expected in new[] { PopupType.TimelinePack, PopupType.ChainOffer, PopupType.EnergyJar, PopupType.TimelineOffer })
        {
            Assert.Equal([expected], EnterMenu());
        }

        Assert.Empty(EnterMenu());
        PopupSettings.Current.data.popupShowIntervalInSeconds = 1;
        _game.Wait(1.1f);
        Assert.Equal([PopupType.TimelinePack], EnterMenu());
        Assert.Equal([PopupType.ChainOffer], EnterMenu());
        Assert.Empty(EnterMenu());
    }

    [Fact]
    public void APopupThatIsDueForTwoReasonsOpensOnce()
    {
        Game.Integration.AdData.Current.SetAds(false);
        _feature.LevelPopups[0] = PopupType.TimelineOffer; // also due once per launch
        Assert.Equal([PopupType.TimelineOffer], EnterMenu());
        Assert.Empty(EnterMenu());
    }

    [Theory]
    [InlineData(PopupType.NoAds, "starter_pack")]
    [InlineData(PopupType.StarterPack, "starter_pack")]
    [InlineData(PopupType.TimelinePack, "timeline_pack")]
    [InlineData(PopupType.ChainOffer, "no offer")]
    public void APopupWhoseOfferHasGoneMeanwhileLeavesItsTurnToTheNext(PopupType popupType, string bought)
    {
        var popups = UIManager.Instance.PopupController;
        popups.Sources.Clear();
        popups.ShowsOffers = true;
        popups.AddPopupToQueue(popupType);
        popups.AddPopupToQueue(PopupType.SpecialOffer);
        PurchaseFlow.RequestPurchase(bought);
        popups.BeginSession();
        popups.TryTriggerPopups();
        Assert.Equal(PopupType.SpecialOffer, Assert.Single(popups.GetActivePopups()).PopupType);
    }

    [Theory]
    [InlineData(0, PopupType.NoAds)]
    [InlineData(1, PopupType.StarterPack)]
    public void APlayerWhoSeesAdsGetsOneAdFreeOfferPerLaunch(int timeline, PopupType expected)
    {
        LevelData.Current.timelineIndex = timeline;
        LevelData.Current.eraIndex = 4;
        LevelData.Current.globalLevelIndex = 203;
        Assert.Equal([PopupType.ChainOffer], EnterMenu());
        Assert.Equal([expected], EnterMenu());
        Assert.Equal([PopupType.TimelineOffer], EnterMenu());
        Assert.Empty(EnterMenu());
    }

    [Fact]
    public void TutorialsAndThenCompensationsHoldBackAllOtherPopups()
    {
        var blessing = new FakeCompensation(PopupType.BlessingCompensation, Order: 2);
        var ability = new FakeCompensation(PopupType.AbilityCompensation, Order: 1);
        _popups.Compensations.AddRange([blessing, ability]);
        _feature.IsTutorialDue = true;
        _popups.TryTriggerPopupByType(PopupType.Shop);
        Assert.Empty(EnterMenu());
        _feature.IsTutorialDue = false;
        Assert.Equal([PopupType.AbilityCompensation], EnterMenu());
        ability.IsDue = false;
        Assert.Equal([PopupType.BlessingCompensation], EnterMenu());
        blessing.IsDue = false;
        Assert.Equal([PopupType.ChainOffer], EnterMenu());
    }

    private List<PopupType> EnterMenu()
    {
        _popups.TryTriggerPopups();
        _popups.TriggerSessionBasedPopups();
        _popups.GetActivePopups().ForEach(static popup => popup.Exit());
        var opened = _opened.ToList();
        _opened.Clear();
        return opened;
    }

    private sealed class FakeFeature : IPopupGuard, IPopupSource
    {
        public bool InterruptsMenuPopups => false;

        public bool IsTutorialDue { get; set; }

        public List<PopupType> LevelPopups { get; } = [PopupType.ChainOffer];

        public IEnumerable<PopupType> GetLevelPopups(int globalLevelIndex) => LevelPopups;

        public IEnumerable<PopupType> GetSessionPopups() => [PopupType.TimelineOffer];
    }

    private sealed record FakeCompensation(PopupType PopupType, int Order) : ICompensation
    {
        public bool IsDue { get; set; } = true;
    }

    private sealed class FakePopup : Popup
    {
        private readonly List<PopupType> _opened;

        public FakePopup(PopupType type, List<PopupType> opened)
            : base("", UIColor.Blue, 400, 400) => (PopupType, _opened) = (type, opened);

        public override void Init()
        {
            base.Init();
            _opened.Add(PopupType);
        }
    }
}
