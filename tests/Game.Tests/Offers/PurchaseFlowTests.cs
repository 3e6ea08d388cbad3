/*
 * Drives PurchaseFlow from request to grant and checks refusals, failures, restores and late
 * answers. xUnit creates a new instance for each test case, so the fields and constructor give it
 * a fresh game, no diamonds and two lists that record completions and displayed rewards. Tests
 * request products by id and compare those lists with balances and saved purchase data. Some
 * replace PurchaseFlow.Store to decide when and how a payment is answered.
 */
using Game.App.Screens;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Offers;

public sealed class PurchaseFlowTests : IDisposable
{
    /// <summary>
    /// The second era has energy in use, and the remote value sets the amount that the consumable
    /// test expects.
    /// </summary>
    private readonly TestGame _game = TestGame.Start(era: 2, remote: new() { ["diamond_pack_2_amount"] = "4000" }, store: TestGame.StoreWithAds());
    private readonly List<(string Id, bool Success)> _completions = [];
    private readonly List<(RewardType, float)> _shown = [];

    public PurchaseFlowTests()
    {
        // Field initialisers run before this body, so the game is already started here. With the
        // balance at 0, tests can compare absolute amounts.
        _game.SetBalance(CurrencyType.Diamond, 0);
        PurchaseFlow.OnPurchaseCompleted += (id, success) => _completions.Add((id, success));
        RewardGranter.DisplayRequested += _shown.AddRange;
    }

    private float Diamonds => _game.Balance(CurrencyType.Diamond);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AConsumableIsGrantedEveryTimeInItsRemoteAmount()
    {
        PurchaseFlow.RequestPurchase("diamond_pack_2");
        // Clears the count for the timeline but not the total, hence two purchases overall and one
        // in the timeline at the end.
        ProductRepositoryData.Current.ResetOnTimelineComplete();
        PurchaseFlow.RequestPurchase("diamond_pack_2");

        Assert.Equal(8000, Diamonds);
        Assert.Equal([(RewardType.Diamond, 4000), (RewardType.Diamond, 4000)], _shown);
        Assert.True(ProductRepositoryData.Current.GetIAPProductSaveData("diamond_pack_2") is { purchasedCount: 2, purchasedInTimeline: 1 });
    }

    [Theory]
    [InlineData("starter_pack", 1500)]
    [InlineData("no_ads", 0)]
    public void RemovingTheAdsRetiresEveryProductThatDoesSo(string id, float diamonds)
    {
        Assert.True(PurchaseFlow.RequestPurchase(id));
        // Both products remove the ads, so buying either one must block both, including the one
        // not bought.
        Assert.False(PurchaseFlow.RequestPurchase("starter_pack"));
        Assert.False(PurchaseFlow.RequestPurchase("no_ads"));
        // The two refused requests leave no entry, so a refusal does not raise the completion
        // event.
        Assert.Equal([(id, true)], _completions);
        Assert.Equal(diamonds, Diamonds);
    }

    [Theory]
    [InlineData("unknown")]
    [InlineData("broken")]
    [InlineData("energy_pack_1")]
    public void APurchaseThatGrantsNothingFailsAndEnds(string id)
    {
        _game.LevelData.eraIndex = 0; // energy is not in use yet
        AddProduct("broken", new SingleRewardIAPItem { RewardType = RewardType.None });

        PurchaseFlow.RequestPurchase(id);

        Assert.Equal([(id, false)], _completions);
        Assert.Empty(_shown);
        Assert.False(ProductRepositoryData.Current.IsPurchased(id));
        Assert.False(_game.Find<IAPUIManager>().IsShown);
        // A failed purchase must release the flow; if it stayed busy, this request would be
        // refused.
        Assert.True(PurchaseFlow.RequestPurchase("diamond_pack_1"));
    }

    [Theory]
    [InlineData("CONFIRM", true)]
    [InlineData("CANCEL", false)]
    public void TheHouseStoreNamesProductAndPriceAndGrantsOnlyOnConfirmation(string answer, bool isBought)
    {
        PurchaseFlow.Store = new HouseStore();

        Assert.True(PurchaseFlow.RequestPurchase("diamond_pack_1"));
        // Refused because the first request is still waiting for the player's answer.
        Assert.False(PurchaseFlow.RequestPurchase("diamond_pack_2"));
        _game.Wait(0.6f);

        Assert.All(["PILE OF DIAMONDS", "$1.99", "charges no money"], text => Assert.Contains(_game.VisibleTexts, shown => shown.Contains(text, StringComparison.Ordinal)));
        // While the question is open, nothing has been granted and no completion reported.
        Assert.Equal((0, 0), (Diamonds, _completions.Count));
        _game.Tap(answer);
        // Cancelling also ends in a completion, with false as its result.
        Assert.Equal([("diamond_pack_1", isBought)], _completions);
        Assert.Equal(isBought ? 1000 : 0, Diamonds);
        Assert.False(_game.Find<IAPUIManager>().IsShown);
    }

    [Fact]
    public void AnOfferThatEndsDuringThePaymentStillBooksWhatWasRequested()
    {
        var chain = OfferManager.Instance.GetOffer<ChainOffer>();
        chain.ActivateOffer();
        // Moves the chain to its first link with a product to pay for, so that the purchase goes
        // through the store and can be held open.
        _game.Data.OffersData.ChainOfferData.ChainIndex = chain.Products.FindIndex(static link => link.IapProduct != null);
        var link = chain.Products[chain.GetCurrentIndex()];
        var store = new SlowStore();
        PurchaseFlow.Store = store;
        chain.PurchaseChainOfferProduct(link);
        // Ends the offer while the payment is still unanswered.
        _game.AdvanceClock(TimeSpan.FromDays(30));

        ChainOfferProduct? booked = null;
        chain.OnChainOfferPurchased += (_, product) => booked = product;
        store.Answer!(true);

        // The link must be the one requested, not whatever the chain's index points to when the
        // answer arrives.
        Assert.Same(link, booked);
        _game.Wait(1.1f);
        // The late booking must neither revive the ended offer nor move its index on.
        Assert.Equal((OfferStatus.Deactivated, 0), (chain.OfferStatus, chain.GetCurrentIndex()));
    }

    [Fact]
    public void WhatAProductGrantsIsNotWrittenIntoTheCatalogue()
    {
        var item = PurchaseFlow.GetProduct(EnergyCapOffer.ProductId)!.Items.OfType<EnergyCapEnergyItem>().Single();
        float before = item.amount;
        // The granted amount comes from the offer's settings, while the catalogue item keeps its
        // own. Writing it into the item would change the shared product for later purchases.
        Assert.Equal([(RewardType.Energy, EnergyCapOffer.Settings.InstantEnergyRewardAmount)], item.Purchase());
        Assert.Equal(before, item.amount);
    }

    [Fact]
    public void ABrokenItemDoesNotHoldUpTheOthers()
    {
        // The first item grants nothing, yet the purchase succeeds and the rest arrive in order,
        // with the rewards of the multiple item listed singly.
        AddProduct(
            "mixed",
            new SingleRewardIAPItem { RewardType = RewardType.None },
            new SingleRewardIAPItem { RewardType = RewardType.CommonKey, amount = 2 },
            new MultipleRewardsIAPItem { RewardInfos = [new(RewardType.Pickaxe, 5), new(RewardType.Drill, 1)] });

        PurchaseFlow.RequestPurchase("mixed");

        Assert.Equal([("mixed", true)], _completions);
        Assert.Equal([(RewardType.CommonKey, 2), (RewardType.Pickaxe, 5), (RewardType.Drill, 1)], _shown);
        Assert.Equal(2, _game.Balance(CurrencyType.CommonKey));
    }

    [Fact]
    public void ARequestDuringAGrantIsRefused()
    {
        bool? isAccepted = null;
        // The balance changes in the middle of the grant, so this request is nested in the first.
        // The ??= keeps the first result and stops further changes from sending another request.
        CurrencyManager.Instance.Currencies[CurrencyType.Diamond].OnCurrencyChanged += _ => isAccepted ??= PurchaseFlow.RequestPurchase("diamond_pack_3");
        PurchaseFlow.RequestPurchase("diamond_pack_1");
        // Also fails on null, which proves that the handler ran.
        Assert.False(isAccepted);
        Assert.Equal(1000, Diamonds);
    }

    [Fact]
    public void ListenerChangesAreSavedWithThePurchase()
    {
        // The change is made inside the completion event and the game is killed without a save by
        // the test, so the purchase must be saved after its listeners have run.
        PurchaseFlow.OnPurchaseCompleted += (_, _) => _game.Data.OffersData.ChainOfferData.ChainIndex = 3;
        PurchaseFlow.RequestPurchase("diamond_pack_1");
        _game.RestartAfterKill();
        Assert.Equal(3, _game.Data.OffersData.ChainOfferData.ChainIndex);
    }

    [Fact]
    public void TheRestoreButtonGrantsOnlyWhatIsOwnedForGood()
    {
        PurchaseFlow.RequestPurchase("starter_pack");
        // Puts the ads back although the pack is owned. The restore has to remove them without
        // paying the 1500 diamonds a second time.
        _game.Data.AdData.isAdsEnabled = true;
        _game.Restart();
        UIManager.Instance.GetDialog<SettingsDialog>().Init();
        _game.Wait(0.5f);

        _game.Tap("Restore purchases");

        Assert.False(_game.Data.AdData.isAdsEnabled);
        Assert.Equal(1500, Diamonds);
    }

    [Fact]
    public void TheAnswerToARestoreStaysLongEnoughAndCoversNoButton()
    {
        var settings = UIManager.Instance.GetDialog<SettingsDialog>();
        settings.Init();
        _game.Wait(0.5f);

        _game.Tap("Restore purchases");
        _game.Wait(1.5f);

        Assert.Contains("There is nothing to restore.", _game.VisibleTexts);
        List<Kit.Button> buttons = [];
        settings.FindAllInTree(buttons);
        // Compares button centres with the box, so a message touching just the edge of a button
        // still passes.
        Assert.DoesNotContain(buttons, button => _game.Find<NotificationBoxLabel>().Contains(button.GetCanvasCenter()));
    }

    private sealed class SlowStore : IPlatformStore
    {
        public Action<bool>? Answer { get; private set; }

        /// <summary>
        /// Keeps the callback without calling it, which leaves the payment open until the test
        /// invokes Answer.
        /// </summary>
        public void RequestPayment(IAPProduct product, Action<bool> answered) => Answer = answered;
    }

    private static void AddProduct(string id, params IAPProductItem[] items) => PurchaseFlow.Catalogue.AddProduct(new() { id = id, Items = [.. items] });
}
