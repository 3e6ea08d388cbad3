/*
 * Lists the gallery pages of the shop, built from a few helpers. Shop and Popup give a basic page,
 * and a with expression adds what differs: a save change, remote values, progress or a script.
 * Scripts go to the shop themselves before they act, so they don't depend on where the game
 * stands.
 */
using Engine;
using Game.Data;
using Game.Integration;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The shop in every version, its popup and its dialogs.</summary>
internal sealed class ShopPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Shop("shop-panel"),
        Shop("shop-panel-first-era") with { Progress = (1, 1, 3) },
        Shop("shop-panel-sold-out") with { Save = SellOut },
        Shop("shop-panel-version-2") with { Remote = Version(2) },
        Shop("shop-panel-version-2-end") with { Remote = Version(2), Script = ScrollToEnd },
        Shop("shop-panel-huge-numbers") with { Remote = new() { ["diamond_pack_3_amount"] = "125000000" } },
        Popup("shop-popup"),
        Popup("shop-popup-version-2") with { Remote = Version(2) },
        new("shop-quick-diamonds") { Open = () => ShopPanel.OpenQuickIapProductDialogForMinimumDiamondProduct(2450) },
        new("shop-quick-bundle") { Open = () => ShopPanel.OpenQuickIapProductDialog(PurchaseFlow.GetProduct("starter_pack")!, "Only once!") },
        new("shop-exchange") { Open = static () => ShopPanel.OpenDiamondExchangeDialog(CurrencyType.ChampionUpgradeToken, 12) },
        Shop("shop-purchased") with { Script = BuyStarterPack, SettleSeconds = 2 },
        Purchase("purchase"),
        Purchase("purchase-cancelled", "CANCEL"),
        Purchase("purchase-confirmed", "CONFIRM"),
    ];

    private static GalleryPage Shop(string name) => NavigationPages.At(name, NavigationState.Shop);

    private static GalleryPage Popup(string name) =>
        new(name) { Open = () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Shop), Ready = GalleryPage.Shows<ShopPopup> };

    /// <summary>
    /// Builds a remote config with a single entry, so Version(2) sets the shop version to "2" and
    /// leaves other keys out.
    /// </summary>
    private static Dictionary<string, string> Version(int version) => new() { [ShopRemoteConfig.SHOP_VERSION_KEY] = $"{version}" };

    private static void SellOut(GallerySave save)
    {
        // Replaces the whole list, so these two are the only products the save records as bought.
        save.Get<ProductRepositoryData>().ProductSaveDatas = [new() { id = "starter_pack", isPurchased = true }, new() { id = "no_ads", isPurchased = true }];
        var source = RwSourcesContainer.Current.AddDiamond;
        var claims = save.Get<AdData>().GetDataByGUID(source.Guid);
        // Both counters are set to the source's own limits, so the free diamonds count as used up
        // even if the limits change in the data.
        claims.DailyCount = source.DailyLimit;
        claims.FreeCount = source.FreeCount;
    }

    private static IEnumerator<Wait> ScrollToEnd()
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Shop));
        // The panel can be found only after the navigation above has finished.
        Scenes.Find<ShopPanel>()!.FindInTree<ScrollView>()!.ScrollPosition = new(0);
    }

    /// <summary>
    /// Without an answer the page shows the request still open; otherwise the answer is the label
    /// of the button to tap.
    /// </summary>
    private static GalleryPage Purchase(string name, string answer = "") =>
        Shop(name) with { Script = () => RequestPurchase(answer), SettleSeconds = 1 };

    private static IEnumerator<Wait> RequestPurchase(string answer)
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Shop));
        // The store must be replaced before the request, which would otherwise go to whichever
        // store was set before.
        PurchaseFlow.Store = new HouseStore();
        PurchaseFlow.RequestPurchase("diamond_pack_1");
        if (answer != "")
        {
            yield return Wait.For(Bot.Tap(answer));
        }
    }

    private static IEnumerator<Wait> BuyStarterPack()
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Shop));
        PurchaseFlow.RequestPurchase("starter_pack");
    }
}
