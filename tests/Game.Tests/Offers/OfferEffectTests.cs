using Engine;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Screens;
using Game.Tests.Levels;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Offers;

/// <summary>What the player sees of an offer: in its popup, on the energy label and in a run.</summary>
public sealed class OfferEffectTests
{
    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    [Theory]
    [InlineData(PopupType.TimelineOffer, true)]
    [InlineData(PopupType.StarterPack, true)]
    [InlineData(PopupType.TimelinePack, true)]
    [InlineData(PopupType.NoAds, true)]
    [InlineData(PopupType.OnePlusOneOffer, true)]
    [InlineData(PopupType.OnePlusOneOffer, false)]
    public void APopupGrantsWhatItShows(PopupType type, bool usesEnergy)
    {
        using var game = Start(usesEnergy);
        var popup = Open(game, type);
        var shown = Shown(popup.FindInTree<ProductItemsRow>());
        var before = Balances(game);
        game.Tap(popup.FindInTree<IAPPriceButton>()!);

        bool staysForTheFreeHalf = type == PopupType.OnePlusOneOffer;
        Assert.Equal(staysForTheFreeHalf, popup.IsInitialized);
        game.RestartAfterKill();
        Assert.Equal(shown, Gains(game, before));
        Assert.Equal(type is PopupType.NoAds or PopupType.StarterPack, ProductRepositoryData.Current.IsSoldOut(Offer.GetProduct("no_ads")));
    }

    [Fact]
    public void AnOfferThatOpensByItselfIgnoresTheTapMeantForTheScreenBeneath()
    {
        using var game = Start();
        var before = Balances(game);
        UIManager.Instance.PopupController.TryTriggerPopupByType(PopupType.StarterPack);
        var popup = UIManager.Instance.PopupController.GetPopupByType(PopupType.StarterPack)!;
        game.Wait(1);
        game.Tap(popup.FindInTree<IAPPriceButton>()!);
        Assert.Equal(before, Balances(game));
        game.Wait(0.5f);
        game.Tap(popup.FindInTree<IAPPriceButton>()!);
        Assert.NotEqual(before, Balances(game));
    }

    [Fact]
    public void TheNoAdsButtonAsksForThePurchaseAtOnce()
    {
        using var game = Start();
        game.Data.LevelData.globalLevelIndex = 300; // past the first levels, which show no ads
        UIManager.Instance.EnterMenuState();
        game.Wait(3); // the warning again
        PurchaseFlow.Store = new HouseStore();
        game.TapAndWait(game.Find<NoAdsIAPProductUIButton>(), seconds: 1);
        Assert.True(game.Data.AdData.isAdsEnabled);
        game.Tap("CONFIRM");
        Assert.False(game.Data.AdData.isAdsEnabled);
        Assert.Null(Scenes.Find<NoAdsIAPProductUIButton>());
    }

    [Fact]
    public void WithoutEnergyEveryLinkOfTheChainStillPaysWhatItShows()
    {
        using var game = Start(usesEnergy: false);
        var popup = (ChainOfferPopup)Open(game, PopupType.ChainOffer);
        while (popup.IsInitialized)
        {
            var shown = Shown(popup.FirstCard.FindInTree<ProductItemsRow>());
            var before = Balances(game);
            Assert.NotEmpty(shown);
            game.Tap(popup.FirstCard.PurchaseButton);
            Assert.Equal(shown, Gains(game, before));
            game.Wait(1);
            game.Tap(game.Find<RewardDisplayDialog>().ExitButton!);
            game.Wait(1.5f);
        }

        Assert.Equal(OfferStatus.Completed, OfferManager.Instance.GetOffer<ChainOffer>().OfferStatus);
    }

    [Fact]
    public void TheEnergyLabelCountsOnUnderTheRaisedCapUntilItExpires()
    {
        using var game = Start();
        var label = game.Find<EnergyLabel>();
        int cap = Energy.MaxEnergy;
        var popup = Open(game, PopupType.EnergyCapOffer);
        Assert.Contains("Active for: 1D 0H", game.VisibleTexts);
        game.Tap(popup.FindInTree<IAPPriceButton>()!);
        game.Host.Run(Bot.CloseModals());
        game.Wait(4);
        while (Energy.GetCurrentEnergy() > cap)
        {
            Energy.DecrementEnergy();
        }

        game.Wait(1.1f);
        Assert.Equal(($"{cap}", true, true), (label.Text, label.IsCounting, label.IsBoostShown));
        game.AdvanceClock(TimeSpan.FromHours(12));
        Assert.Equal(($"{cap + EnergyCapOffer.Settings.MaxEnergyCapIncreaseAmount}", false), (label.Text, label.IsCounting));
        game.AdvanceClock(TimeSpan.FromHours(13));
        Assert.False(label.IsBoostShown);
    }

    [Fact]
    public void RunsFillTheJarInFrontOfThePlayer()
    {
        using var game = Start();
        var jar = OfferManager.Instance.GetOffer<EnergyJarOffer>();
        game.Data.OffersData.EnergyJarOfferData.collected = jar.Capacity - 2;
        game.Tap(UIManager.Instance.LevelStarterButton);
        game.Wait(0.3f);
        Assert.True(game.Find<EnergyLabelAnimation>().IsJarShown);
        game.RestartAfterKill();
        game.Wait(3); // the warning of the hard era
        game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.True(OfferManager.Instance.GetOffer<EnergyJarOffer>().IsCollectedAll);
    }

    [Fact]
    public void ADamageBlessingMakesTheCrowdsShotsHitHarder()
    {
        float plain = MeasureShot(isBlessed: false, out _);
        float blessed = MeasureShot(isBlessed: true, out float multiplier);
        Assert.True(multiplier > 1);
        Assert.Equal(plain * multiplier, blessed, plain * 0.01f);
    }

    [Fact]
    public void AnIncomeBlessingJoinsWhatWasBoughtAndTheStatsSaySo()
    {
        using var game = TestGame.Start(era: 3, save: static save => save.PlayerData.incomeMultiplier = 4);
        var offer = OfferManager.Instance.GetOffer<BlessingsOffer>();
        Assert.True(offer.TryGetBlessing(StatType.Income, out var blessing));
        offer.ActivateBlessing(blessing);
        float income = CurrencyManager.Instance.Currencies[CurrencyType.Coin].IncomeMultiplier;
        Assert.Equal(4 + blessing.GetBonus(1), income, 0.01f);
        Assert.Equal(income - 1, IdleStatsInfoDialog.GetStatValue(StatType.Income), 0.01f);
    }

    [Fact]
    public void NoOfferOpensInTheFirstFiveMinutes()
    {
        using var game = TestGame.Start(level: 1, offerPopups: true);
        var play = game.Host.Run(AutoPlayer.Play(100, static _ => { }));
        for (double end = Time.Real + 300; Time.Real < end; game.Host.Step())
        {
            Assert.Empty(UIManager.Instance.PopupController.GetActivePopups().Select(static popup => popup.PopupType));
        }

        Assert.Null(play.Error);
        Assert.True(game.LevelData.globalLevelIndex > 3);
    }

    private static float MeasureShot(bool isBlessed, out float multiplier)
    {
        using var game = Start();
        if (isBlessed)
        {
            var popup = (BlessingsOfferPopup)Open(game, PopupType.Blessings);
            game.Tap(popup.BlessingViews[0].Button);
            game.WaitUntil(() => OfferManager.Instance.GetOffer<BlessingsOffer>().IsBlessingActive(popup.BlessingViews[0].Blessing));
            game.Host.Run(Bot.CloseModals());
            game.Wait(4);
        }

        multiplier = StatsCalculator.Instance.GetStatMultiplier(StatType.Damage, StatSourceFlag.All);
        game.ClearRoad();
        game.StartRun();
        game.StopMoving();
        game.Crowd.Heroes[0].Die(HitInfo.Lethal(null), playFeedback: false); // his shots are stronger, and may come first
        var target = game.Level.Add(new TargetDummy(new(10, 4, 0.1f)) { LocalPosition = new(0, 0, 8) });
        game.WaitUntil(() => target.Hits > 0);
        return target.Damage / target.Hits;
    }

    private static TestGame Start(bool usesEnergy = true)
    {
        var game = TestGame.Start(level: 5, era: 3, timeline: 3, remote: new() { ["use_energy_system"] = $"{usesEnergy}" }, store: TestGame.StoreWithAds());
        game.Wait(1);
        return game;
    }

    private static Popup Open(TestGame game, PopupType type)
    {
        UIManager.Instance.PopupController.TriggerPopupByType(type);
        game.Wait(1);
        return UIManager.Instance.PopupController.GetPopupByType(type)!;
    }

    /// <summary>The amounts on a row's tiles, in ascending order.</summary>
    private static List<float> Shown(ProductItemsRow? row) =>
        [.. (row?.Items ?? []).OfType<ConsumableProductItem>().Select(static item => item.amount).Order()];

    private static List<float> Balances(TestGame game) => [Energy.GetCurrentEnergy(), .. CurrencyManager.Instance.Currencies.Keys.Select(game.Balance)];

    private static List<float> Gains(TestGame game, List<float> before) =>
        [.. Balances(game).Zip(before, static (now, then) => now - then).Where(static gain => gain != 0).Order()];
}
