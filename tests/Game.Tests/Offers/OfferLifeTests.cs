/*
 * Takes the offers of a running game through activation, purchase, expiry, restart and kill, and
 * checks status, payouts and stats. The table-driven test turns text steps into game actions
 * through Act, while most others use Open to reach an offer's popup and tap its buttons. After a
 * restart the tests look the offer up again through Get or OfferManager instead of keeping the
 * earlier reference.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Offers;

public sealed class OfferLifeTests
{
    /// <summary>Steps are "action=status": go to timeline.era.level, wait so many hours, buy a product, walk the chain, or claim the free half.</summary>
    [Theory]
    [InlineData(OfferType.Timeline,
        "go 1.5.3=Pending; go 1.5.4=Activated; buy timeline_offer_1=Completed; go 2.1.2=Deactivated; go 2.4.4=Activated; wait 999=Activated; go 4.1.2=Deactivated")]
    [InlineData(OfferType.OnePlusOne,
        "go 2.1.3=Pending; go 2.1.4=Activated; wait 5=Activated; wait 2=Deactivated; wait 311=Deactivated; " +
        "wait 2=Activated; buy one_plus_one=Activated; claim free=Completed; wait 9999=Completed")]
    [InlineData(OfferType.Chain, "go 3.1.3=Pending; go 3.1.4=Activated; wait -5=Activated; wait 30=Deactivated; wait 479=Deactivated; wait 2=Activated")]
    [InlineData(OfferType.EnergyCap, "go 2.2.3=Pending; go 2.2.4=Activated; buy energy_cap=Completed; wait 23=Completed; wait 2=Activated")]
    [InlineData(OfferType.EnergyJar, "go 2.5.2=Pending; go 3.1.1=Activated; buy energy_jar=Completed; wait 999=Completed; skip 29=Completed; skip 1=Activated")]
    [InlineData(OfferType.Blessing, "go 1.6.2=Pending; go 1.6.3=Activated; wait 9999=Activated")]
    [InlineData(OfferType.Chain, "go 3.3.5=Activated; walk chain=Completed; wait 24=Completed; wait 999=Activated; walk chain=Completed")]
    public void AnOfferKeepsItsStatusThroughAKillAtEveryStep(OfferType type, string steps)
    {
        using var game = TestGame.Start();
        // A function rather than a variable, so the lookup runs again after a restart. Single also
        // fails the test if the type is missing from the enabled offers or listed twice.
        Offer Current() => OfferManager.Instance.EnabledOffers.Single(offer => offer.OfferType == type);
        // "go 1.5.3=Pending" becomes "go", "1.5.3" and "Pending": action, argument and expected
        // status.
        foreach (string[] step in steps.Split("; ").Select(static step => step.Split(' ', '=')))
        {
            Act(game, step[0], step[1]);
            // Gives the running game time to react to the step before the status is read.
            game.Wait(1.1f);
            // The argument stands on both sides so that a failure shows which step went wrong.
            Assert.Equal((step[1], step[2]), (step[1], $"{Current().OfferStatus}"));
            game.RestartAfterKill();
            Assert.Equal((step[1], step[2]), (step[1], $"{Current().OfferStatus}"));
        }
    }

    [Fact]
    public void TheOutOfEnergyPopupShowsABoughtCapAsActiveAndDoesNotSellItAgain()
    {
        using var game = TestGame.Start();
        // 2.2.4 is where the table above expects the energy cap offer to become active.
        Act(game, "go", "2.2.4");
        game.Wait(1.1f);
        Act(game, "buy", EnergyCapOffer.ProductId);
        game.Wait(1.1f);
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.OutOfEnergy);

        var cap = game.Find<OutOfEnergyPopup>().FindInTree<EnergyCapProductUIElement>();
        // If the element is not found, both values are null and the comparison fails, so this also
        // proves that the popup contains it.
        Assert.Equal((true, false), (cap?.ActiveInScene, cap?.PriceButton.Active));
    }

    [Fact]
    public void TheChainIsWalkedToItsEndByMouseAndPaysWhatItShows()
    {
        using var game = Open<ChainOfferButton>();
        var chain = Get<ChainOffer>();
        var popup = game.Find<ChainOfferPopup>();
        // Taken before anything is bought: the starting balance plus the diamonds of all links.
        // Items of other kinds are left out because the final check compares diamonds alone.
        float expected = game.Balance(CurrencyType.Diamond) + chain.Products.SelectMany(static link => link.GetItems()).OfType<DiamondItem>().Sum(static item => item.amount);
        // Must have no effect: the first pass of the loop still expects index 0, and an extra
        // payout would break the final balance.
        chain.PurchaseChainOfferProduct(chain.Products[1]); // out of turn
        for (int link = 0; link < chain.Products.Count; link++)
        {
            Assert.Equal(link, chain.GetCurrentIndex());
            game.Tap(popup.FirstCard.PurchaseButton);
            // The second tap comes before the rewards are closed and must not buy the following
            // link. If it did, the next pass would find the index one too high.
            game.Tap(popup.FirstCard.PurchaseButton);
            CloseRewards(game);
        }

        Assert.False(popup.IsInitialized);
        game.RestartAfterKill();
        // A finished chain reports index 0 again, so the status is what tells it apart from one
        // that has not been started.
        Assert.Equal((OfferStatus.Completed, 0, expected), (Get<ChainOffer>().OfferStatus, Get<ChainOffer>().GetCurrentIndex(), game.Balance(CurrencyType.Diamond)));
    }

    [Fact]
    public void TheFreeHalfUnlocksOnlyAfterThePaidOne()
    {
        using var game = Open<OnePlusOneButton>();
        var popup = game.Find<OnePlusOnePopup>();
        // Tapped before the paid half is bought, so the balance has to stay at 0.
        game.Tap(popup.FreeButton);
        Assert.Equal(0, game.Balance(CurrencyType.Diamond));
        game.Tap(popup.IAPButton);
        CloseRewards(game);
        game.Tap(popup.FreeButton);
        // The tap above has already claimed the free half. Claiming it again in code must add
        // nothing to the 1600 diamonds.
        Get<OnePlusOneOffer>().Purchase();
        Assert.Equal((1600, false), (game.Balance(CurrencyType.Diamond), popup.IsInitialized));
    }

    [Fact]
    public void TheJarSellsOnlyWhenFullAndPaysItsSize()
    {
        using var game = Open<EnergyJarButton>();
        var jar = Get<EnergyJarOffer>();
        var energy = EnergyManager.Instance.EnergyController;
        var popup = game.Find<EnergyJarOfferPopup>();
        // Supplies energy for the 32 decrements below, two more than the jar can collect.
        energy.IncrementEnergy(40, EnergySource.Default);
        // The jar gains one per decrement and stops at 30, so passes 30 and 31 both expect 30. Its
        // session popup is expected from pass 30 on.
        for (int spent = 0; spent < 32; spent++)
        {
            Assert.Equal((Math.Min(spent, 30), spent >= 30), (jar.GetCollected(), jar.GetSessionPopups().Count == 1));
            // At 29 the jar is one short and the tap must not sell it. A sale would empty the jar,
            // and the next pass would not find 30 in it.
            if (spent == 29)
            {
                game.Tap(popup.PriceButton);
                game.Wait(0.2f);
            }

            energy.DecrementEnergy();
        }

        // Read after the spending, so the difference of 30 comes from the jar alone.
        int before = energy.GetCurrentEnergy();
        game.Tap(popup.PriceButton);
        Assert.Equal((before + 30, 0, false), (energy.GetCurrentEnergy(), jar.GetCollected(), popup.IsInitialized));
    }

    [Fact]
    public void TheCapIsRaisedOnceAndForADay()
    {
        using var game = Open<EnergyCapButton>();
        int cap = EnergyManager.Instance.EnergyController.MaxEnergy;
        game.Tap("$2.99");
        // 23 hours with the game closed are still within the day; the two hours added later make
        // 25 and end the raise.
        game.RestartAfterKill(closedFor: TimeSpan.FromHours(23));
        Assert.Equal(cap + 10, EnergyManager.Instance.EnergyController.MaxEnergy);
        game.AdvanceClock(TimeSpan.FromHours(2));
        Assert.Equal(cap, EnergyManager.Instance.EnergyController.MaxEnergy);
    }

    [Fact]
    public void ABlessingLastsFiveLevelsAndLevelsUpWithUse()
    {
        using var game = Open<BlessingsButton>();
        var offer = Get<BlessingsOffer>();
        var card = game.Find<BlessingsOfferPopup>().BlessingViews[0];
        float plain = Damage();
        // The first two uses give 0.3 and the third gives 0.35, so the blessing has levelled up
        // after two uses.
        foreach (float bonus in new[] { 0.3f, 0.3f, 0.35f })
        {
            game.Tap(card.Button);
            game.WaitUntil(() => offer.IsBlessingActive(card.Blessing));
            Assert.True(offer.IsAnyBlessingInactive()); // each has a video of its own
            game.Wait(1);
            for (int level = 0; level < 5; level++)
            {
                Assert.Equal(plain + bonus, Damage(), 0.001f);
                // Neither this event nor the battle below may use up the blessing. If all three
                // events counted, its five levels would be gone during the second round and the
                // damage check of the third would fail.
                Complete(GameMode.MainGame, CompletionContext.Era);
                Complete(GameMode.Battle, CompletionContext.Level);
                Complete(GameMode.MainGame, CompletionContext.Level);
            }

            Assert.Equal(plain, Damage());
        }
    }

    [Fact]
    public void AKillRightAfterARunBringsNoBlessingBack()
    {
        using var game = Open<BlessingsButton>();
        Assert.True(Get<BlessingsOffer>().TryGetBlessing(StatType.Income, out var blessing));
        RewardGranter.Grant(() => Get<BlessingsOffer>().ActivateBlessing(blessing));
        // The kill follows with no wait or explicit save, so the used level must already be stored
        // by the time this call returns.
        LevelManager.Instance.LevelCompletedSuccessful();
        game.RestartAfterKill();
        Assert.Equal(BlessingsOffer.Settings.ConsumeAmount - 1, Get<BlessingsOffer>().GetBlessingData(blessing).RemainingConsumeAmount);
    }

    [Fact]
    public void TheAutoBlessingRenewsUntilItExpires()
    {
        using var game = Open<BlessingsButton>();
        float plain = Damage();
        game.Tap("$3.99");
        // Ten levels are twice what an ordinary blessing lasts, yet the bonus is still expected
        // afterwards.
        for (int level = 0; level < 10; level++)
        {
            Complete(GameMode.MainGame, CompletionContext.Level);
        }

        // Spoils the stored values. Getting 0.35 after the restart instead of 9 shows that the
        // bonus is not taken from them.
        game.Data.OffersData.BlessingsOfferData.ActiveStatModifications.ForEach(static stale => stale.Value = 9);
        game.Restart(closedFor: TimeSpan.FromDays(29));
        Assert.Equal(plain + 0.35f, Damage(), 0.001f);
        // Together with the 29 days before, this makes 30.1 days, by which time the bonus must be
        // gone.
        game.AdvanceClock(TimeSpan.FromDays(1.1));
        Assert.Equal(plain, Damage());
    }

    [Fact]
    public void SwitchingBlessingsOffCompensatesTheAutoBlessingOnce()
    {
        using var game = Open<BlessingsButton>();
        float plain = Damage();
        game.Tap("$3.99");
        game.SetRemote(new() { ["blessings_offer_config"] = """{"IsActive":false,"CompensationDiamondAmount":500}""" });
        game.RestartAfterKill();
        game.Wait(1.5f);
        game.Tap("CLAIM");
        // The second kill checks that the claim was saved: the balance stays at 500 and no popup
        // offers the compensation again.
        game.RestartAfterKill();
        Assert.Equal((500, plain), (game.Balance(CurrencyType.Diamond), Damage()));
        Assert.False(UIManager.Instance.PopupController.IsAnyPopupActive);
    }

    [Fact]
    public void ALaunchOpensOneOfTheDueOffers()
    {
        using var game = TestGame.Start(level: 5, era: 3, timeline: 3, offerPopups: true);
        game.Wait(2.5f);
        // Fills the jar in the save data, which makes its popup due at the next launch.
        game.Data.OffersData.EnergyJarOfferData.collected = Get<EnergyJarOffer>().Capacity;
        game.Restart();
        game.Wait(3);
        // Four popups are due across the enabled offers, but a single one may be open.
        Assert.Equal(4, OfferManager.Instance.EnabledOffers.Sum(static offer => offer.GetSessionPopups().Count));
        Assert.Single(UIManager.Instance.PopupController.GetActivePopups());
    }

    private static T Get<T>()
        where T : Offer => OfferManager.Instance.GetOffer<T>();

    private static float Damage() => StatsCalculator.Instance.GetStatMultiplier(StatType.Damage, StatSourceFlag.All);

    /// <summary>
    /// Raises the completion event directly, so a level counts as finished without being played.
    /// </summary>
    private static void Complete(GameMode mode, CompletionContext context) =>
        EventBusManager.Raise(new LevelCompleteEventContext { GameMode = mode, CompletionContext = context, LevelData = DataManager.Instance.VaskDB.LevelData });

    private static TestGame Open<TButton>()
        where TButton : Element
    {
        // 3.1.5 lies at or beyond the activation points the table uses for the offers opened here,
        // the latest being the chain's 3.1.4. The caller has to dispose the returned game.
        var game = TestGame.Start(level: 5, era: 1, timeline: 3);
        game.Wait(2.5f);
        game.Tap(game.Find<TButton>());
        game.Wait(1);
        return game;
    }

    private static void CloseRewards(TestGame game)
    {
        game.Wait(1);
        game.Tap(game.Find<RewardDisplayDialog>().ExitButton!);
        game.Wait(1.5f);
    }

    /// <summary>
    /// Actions that write progress straight into the data break out of the switch and are saved at
    /// the end. Waiting and purchases return early, so a status that survives the kill was stored
    /// by the game itself.
    /// </summary>
    private static void Act(TestGame game, string action, string argument)
    {
        switch (action, argument.Split('.'))
        {
            case ("go", [var timeline, var era, var level]):
                // The step text runs timeline, era, level, while GoTo takes them in reverse.
                game.GoTo(int.Parse(level), int.Parse(era), int.Parse(timeline));
                break;
            case ("wait", _):
                // Negative hours set the clock back: in the chain case -5 and then 30 add up to 25
                // hours after activation.
                game.AdvanceClock(TimeSpan.FromHours(int.Parse(argument)));
                return;
            case ("skip", _):
                game.LevelData.globalLevelIndex += int.Parse(argument);
                break;
            case ("buy", _):
                PurchaseFlow.RequestPurchase(argument);
                return;
            case ("walk", _):
                Get<ChainOffer>().Products.ForEach(Get<ChainOffer>().PurchaseChainOfferProduct);
                return;
            default:
                // Reached by "claim"; the argument just labels the step.
                Get<OnePlusOneOffer>().Purchase();
                return;
        }

        DataManager.Instance.Save();
    }
}
