/*
 * Tests when an offer's activation point counts as reached and which offers the manager updates.
 * The first test writes progress into a save without booting the game. The second starts a game
 * with remote switches, hands its own offers to OfferManager through Init, activates them and then
 * reads how often CountingOffer was updated.
 */
using Game.Data;
using Game.Offers;

namespace Game.Tests.Offers;

public sealed class OfferFrameworkTests
{
    [Theory]
    [InlineData(1, 6, 9, false)]
    [InlineData(2, 1, 4, false)]
    [InlineData(2, 1, 5, true)]
    [InlineData(2, 2, 1, true)]
    [InlineData(3, 1, 1, true)]
    public void TheActivationPointIsComparedByTimelineEraAndLevel(int timeline, int era, int level, bool isReached)
    {
        using var game = TestGame.WithoutBoot();
        var progress = game.LoadSave().LevelData;
        // Timeline and era are saved zero-based but the displayed level is not, so the case 2.1.5
        // is stored as 1, 0 and 5 and just meets the activation point. 1.6.9 fails because the
        // lower timeline outweighs its higher era and level.
        progress.timelineIndex = timeline - 1;
        progress.eraIndex = era - 1;
        progress.displayLevelIndex = level;
        Assert.Equal(isReached, new CountingOffer(OfferType.Chain).HasReachedEraTimeline());
    }

    [Fact]
    public void OnlyOffersThatAreSwitchedOnRun()
    {
        const string On = """{ "IsActive": true }""";
        using var game = TestGame.Start(remote: new()
        {
            [new ChainOfferRemoteConfig().key] = On,
            [new EnergyCapOfferRemoteConfig().key] = On,
            [new TimelineOfferRemoteConfig().key] = """{ "IsActive": false }""",
        });
        CountingOffer local = new(OfferType.Chain);
        CountingOffer server = new(OfferType.EnergyCap);
        CountingOffer off = new(OfferType.Timeline);
        OfferManager.Instance.Init([off, local, server]);
        OfferManager.Instance.ActivateAllOffers();

        // This direct call reaches the offer on local time; the one on server time gets its
        // updates while the clock advances below.
        OfferManager.Instance.UpdateOffers();
        Assert.Equal((1, 0, 0), (local.Updates, server.Updates, off.Updates));

        game.AdvanceClock(TimeSpan.FromSeconds(5));
        Assert.Equal((2, true, 0), (local.Updates, server.Updates > 0, off.Updates));
        Assert.Equal((true, false), (local.IsActivate(), off.IsActivate()));
    }

    private sealed class CountingOffer(OfferType type) : Offer
    {
        public int Updates { get; private set; }

        public override OfferType OfferType => type;

        public override bool UseServerTime => type == OfferType.EnergyCap;

        protected override BaseOfferData Record { get; } = new ChainOfferData();

        protected override TimeLineEraLevelConfig ActivationPoint => new(2, 1, 5);

        public override void UpdateOffer() => Updates++;

        public override PopupType GetPopupType() => PopupType.Default;
    }
}
