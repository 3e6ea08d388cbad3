/*
 * Checks what the shop sells and how other screens lead to a purchase: the shelf by version, era
 * and ad setup, restoring, the dot for free diamonds, and the dialogs for missing diamonds. Each
 * test starts its own game, and those that need the panel open it with OpenShop, which returns
 * once the slide has ended. OnSale then reduces the panel to the ids of its active product views,
 * in shelf order. The removal of ads is expected on sale in games started with StoreWithAds.
 */
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Offers;

public sealed class ShopTests
{
    [Theory]
    [InlineData(1, "1", "diamond_pack_1 diamond_pack_2 diamond_pack_3 starter_pack no_ads")]
    [InlineData(2, "1", "diamond_pack_1 diamond_pack_2 diamond_pack_3 starter_pack energy_pack_1 energy_pack_2 no_ads")]
    [InlineData(1, "2", "diamond_pack_small diamond_pack_1 diamond_pack_2 diamond_pack_3 diamond_pack_huge starter_pack no_ads")]
    [InlineData(1, "99", "diamond_pack_1 diamond_pack_2 diamond_pack_3 starter_pack no_ads")]
    public void TheShopListsItsVersionAndNoEnergyBeforeItIsInUse(int era, string version, string products)
    {
        // Version 99 expects the same list as version 1, so an unknown version falls back to that
        // one.
        using var game = TestGame.Start(era: era, remote: new() { [ShopRemoteConfig.SHOP_VERSION_KEY] = version }, store: TestGame.StoreWithAds());
        var shop = game.OpenShop();
        // Compares the order as well as the ids, so moving a product on the shelf fails here too.
        Assert.Equal(products.Split(' '), OnSale(shop));
        // Brings the lower part of the shop into view before the visible texts are searched for
        // the energy heading.
        shop.FindInTree<ScrollView>()!.DoFocusOnBottom(0.2f, Ease.Linear);
        game.Wait(1);
        Assert.Equal(era > 1, game.VisibleTexts.Contains("ENERGY"));
    }

    [Fact]
    public void BuyingNoAdsAlsoTakesTheStarterPackOffTheShelf()
    {
        using var game = TestGame.Start(store: TestGame.StoreWithAds());
        var shop = game.OpenShop();
        PurchaseFlow.RequestPurchase("no_ads");
        // The starter pack removes the ads as well, so it goes together with the product that was
        // bought.
        Assert.Equal(["diamond_pack_1", "diamond_pack_2", "diamond_pack_3"], OnSale(shop));
    }

    [Fact]
    public void WithoutBannersAndInterstitialsNothingSellsTheirRemoval()
    {
        using var game = TestGame.Start(level: 3, era: 3);
        // Sets progress far ahead, so that an early level cannot be the reason why no removal is
        // offered.
        game.Data.LevelData.globalLevelIndex = 300;
        UIManager.Instance.EnterMenuState();
        game.Wait(0.1f);
        Assert.Null(Scenes.Find<NoAdsIAPProductUIButton>());
        Assert.DoesNotContain(PopupType.NoAds, new OfferPopupSource().GetSessionPopups());

        var shop = game.OpenShop();
        // The starter pack stays on sale for its other contents, but the rows checked below must
        // not list the removal of ads.
        Assert.Contains("starter_pack", OnSale(shop));
        Assert.DoesNotContain("no_ads", OnSale(shop));
        List<ProductItemsRow> rows = [];
        shop.FindAllInTree(rows);
        Assert.DoesNotContain(rows.SelectMany(static row => row.Items), static item => item is NoAdsItem);

        // Even direct requests, which bypass the shelf, must leave the ads switched on.
        PurchaseFlow.RequestPurchase("no_ads");
        PurchaseFlow.RequestPurchase("starter_pack");
        Assert.True(game.Data.AdData.isAdsEnabled);
    }

    [Fact]
    public void TheRestoreButtonBringsBackNoAdsButNoDiamonds()
    {
        using var game = TestGame.Start(era: 2, store: TestGame.StoreWithAds());
        // Marks the pack as owned without granting it, so the ads are still on and the restore has
        // something to bring back.
        ProductRepositoryData.Current.SetAsPurchased(PurchaseFlow.GetProduct("starter_pack")!);
        float before = game.Balance(CurrencyType.Diamond);
        UIManager.Instance.GetDialog<SettingsDialog>().Init();
        game.Wait(1);
        game.Tap(game.VisibleTexts.Single(static text => text.EndsWith("Restore purchases")));
        // The kill proves that the restored state was saved and not just held in memory.
        game.RestartAfterKill();
        Assert.Equal((false, before), (game.Data.AdData.isAdsEnabled, game.Balance(CurrencyType.Diamond)));
    }

    [Fact]
    public void TheDotAnnouncesFreeDiamonds()
    {
        using var game = TestGame.Start();
        // Takes the panel from the navigation, since the dot must be readable before the shop is
        // opened.
        var dot = UIManager.Instance.Navigation.Panels.OfType<ShopPanel>().Single().MenuButton.Dot;
        var source = RwSourcesContainer.Current.AddDiamond;
        Assert.True(dot.Active);
        game.OpenShop();
        float before = game.Balance(CurrencyType.Diamond);
        game.Tap(game.Find<RWShopItem>().Button);
        game.Wait(1);
        Assert.Equal(before + 100, game.Balance(CurrencyType.Diamond));
        Assert.DoesNotContain("FREE", game.Find<RWShopItem>().Button.Text); // the next ones take a video

        // Uses up the day's allowance in the data instead of watching videos up to the limit.
        game.Data.AdData.GetDataByGUID(source.Guid).DailyCount = source.DailyLimit;
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        // The dot does not follow the data at once; two seconds give it time to refresh, as they
        // do after the day change below.
        game.AdvanceClock(TimeSpan.FromSeconds(2));
        Assert.False(dot.Active);
        // A new day makes the source available again although its count was at the limit.
        game.AdvanceClock(TimeSpan.FromDays(1));
        game.AdvanceClock(TimeSpan.FromSeconds(2));
        Assert.True(dot.Active);
    }

    [Theory]
    [InlineData(0, "diamond_pack_1")]
    [InlineData(1000, "diamond_pack_1")]
    [InlineData(1001, "diamond_pack_2")] // not the starter pack, whose 1500 diamonds come with other items
    [InlineData(99999, "diamond_pack_3")]
    public void MissingDiamondsOfferTheSmallestPackThatCoversThem(float missing, string pack)
    {
        using var game = TestGame.Start(era: 2);
        // The first pack holds 1000 diamonds, so 1000 missing still selects it and 1001 moves on
        // to the second. With nothing missing the smallest is offered, and a very large need ends
        // at the third.
        ShopPanel.OpenQuickIapProductDialogForMinimumDiamondProduct(missing);
        Assert.Equal(pack, game.Find<QuickIAPProductDialog>().PriceButton.Product!.id);
    }

    [Fact]
    public void AnExchangeWithoutEnoughDiamondsLeadsThroughThePackAndChargesOnce()
    {
        using var game = TestGame.Start(era: 2, save: static data => data.PlayerData.Diamond = 5);
        // Coins cannot be exchanged this way, so no dialog may appear.
        ShopPanel.OpenDiamondExchangeDialog(CurrencyType.Coin, 3);
        Assert.Null(Scenes.Find<DiamondExchangeDialog>());

        ShopPanel.OpenDiamondExchangeDialog(CurrencyType.ChampionUnlockToken, 3);
        game.Wait(0.5f);
        var exchange = game.Find<DiamondExchangeDialog>();
        game.Tap(exchange.PurchaseButton);
        game.Wait(0.5f);
        // Three tokens cost 30 diamonds and 5 are there, which leaves 25 missing.
        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("You need 25"));

        game.Tap("$1.99");
        game.Wait(1);
        Assert.Null(Scenes.Find<QuickIAPProductDialog>());
        // The reward display is closed first, so that the exchange dialog beneath it can be tapped
        // again.
        game.Find<RewardDisplayDialog>().Exit();
        game.Wait(1);
        game.Tap(exchange.PurchaseButton);
        // The repeated tap must not charge again: 5 + 1000 - 30 leaves 975 diamonds and 3 tokens,
        // while a second exchange would leave 945 and 6.
        game.Tap(exchange.PurchaseButton);
        game.RestartAfterKill();

        Assert.Equal((975, 3), (game.Balance(CurrencyType.Diamond), game.Balance(CurrencyType.ChampionUnlockToken)));
    }

    [Fact]
    public void TheShopPopupSellsPlainDiamondPacks()
    {
        using var game = TestGame.Start(era: 2, save: static data => data.PlayerData.Diamond = 0);
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Shop);
        game.Wait(1);
        // Three prices in this order mean that the popup lists the diamond packs alone, without
        // the starter pack.
        Assert.Equal(["$1.99", "$5.99", "$14.99"], game.VisibleTexts.Where(static text => text.StartsWith('$')));

        game.Tap("$5.99");
        Assert.Equal(3300, game.Balance(CurrencyType.Diamond));
    }

    [Fact]
    public void AnEnergyRefillWithoutDiamondsLeadsToTheShop()
    {
        using var game = TestGame.Start(era: 2, save: static data => data.PlayerData.Diamond = 0);
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PurchaseEnergy);
        game.Wait(1);
        var buttons = new List<Kit.Button>();
        game.Find<PurchaseEnergyPopup>().FindAllInTree(buttons);

        // The popup also has a button for a rewarded ad. Leaving that out finds the one that
        // charges diamonds, and Single fails if there are more.
        game.Tap(buttons.Single(static button => button is not Game.Integration.Screens.RWAdButton));

        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);
        // The popup must close itself, or it would cover the shop it leads to.
        Assert.False(UIManager.Instance.PopupController.IsAnyPopupActive);
    }

    [Fact]
    public void ABadgeFlipsThroughItsTexts()
    {
        using var game = TestGame.Start();
        var badge = UIManager.Instance.DialogsParent.Add(new DiscountBadgeLabel());
        badge.Init(["-20%", "HOT"], UIColor.Orange);
        // The third entry repeats the first, to show that the badge starts over after its last
        // text.
        foreach (string text in (string[])["-20%", "HOT", "-20%"])
        {
            Assert.Equal(text, badge.Label.Text);
            // Two seconds are enough for one change of text but not for two, or the next check
            // would fail.
            game.Wait(2);
        }
    }

    /// <summary>Leaves out other features' entries, which have views of their own.</summary>
    private static IEnumerable<string> OnSale(ShopPanel shop) => shop.ShopItems.OfType<BaseIAPProductUIElement>()
        .Where(static view => view is { ActiveInScene: true } and (SingleIAPProductUIElement or NoAdsProductUIElement)
            || view is { ActiveInScene: true, IapProduct.IsOnceOnly: true })
        .Select(static view => view.IapProduct.id);
}
