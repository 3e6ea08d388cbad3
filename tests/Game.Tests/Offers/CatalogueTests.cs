using System.Text.Json;
using Engine;
using Game.Core;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;

namespace Game.Tests.Offers;

/// <summary>Buys every product in <c>tables/products</c>; a new product is covered by itself.</summary>
public sealed class CatalogueTests
{
    private static readonly JsonDocumentOptions _tableFormat = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static TheoryData<string> ProductIds => [.. Rows(IAPProductContainer.Folder, "Products").Select(static row => row.GetProperty("id").GetString()!)];

    [Theory]
    [MemberData(nameof(ProductIds))]
    public void ADoubleClickGrantsTheItemsOnceAndAKillLosesNothing(string id)
    {
        using var game = TestGame.Start(timeline: 3, era: 2, remote: new() { [ShopRemoteConfig.SHOP_VERSION_KEY] = $"{ShopVersionWith(id)}" }, store: TestGame.StoreWithAds());
        var product = PurchaseFlow.GetProduct(id)!;
        var button = ShowBuyButton(game, product);
        Assert.Equal($"${product.Price}", button.Text);
        var expected = Holdings(game);

        game.Tap(button);
        game.Wait(0.2f);
        game.Tap(button);
        foreach (var (type, amount) in product.Items.SelectMany(ListedRewards))
        {
            expected[Group(type)] += amount;
        }

        // A feature's own item kind may pay more on top; its feature tests that.
        bool hasOwnKinds = product.Items.Exists(static item => item is not (ConsumableProductItem or MultipleRewardsIAPItem or NoAdsItem));
        bool removesAds = product.IsProductHasNoAds();
        game.RestartAfterKill();

        Assert.Equal(1, ProductRepositoryData.Current.GetIAPProductSaveData(id).purchasedCount);
        Assert.Equal(!removesAds, game.Data.AdData.isAdsEnabled);
        Assert.All(Holdings(game), held =>
            Assert.True(hasOwnKinds ? held.Value >= expected[held.Key] : held.Value == expected[held.Key], $"{held}, expected {expected[held.Key]}"));
    }

    /// <summary>Or a kill could leave a product paid for while the fund or offer that sold it doesn't know.</summary>
    [Fact]
    public void OneSaveHoldsAPurchaseAndAllThatFollowsFromIt()
    {
        using var game = TestGame.Start(level: 5, era: 3, timeline: 3, store: TestGame.StoreWithAds());
        game.Wait(1.1f); // the offers start
        var chain = OfferManager.Instance.GetOffer<ChainOffer>();
        int saves = 0;
        DataManager.Saving += _ => saves++;
        foreach (var product in PurchaseFlow.Catalogue.Products.Where(static product => !ProductRepositoryData.Current.IsSoldOut(product)))
        {
            game.Data.OffersData.ChainOfferData.ChainIndex = Math.Max(0, chain.Products.FindIndex(link => link.IapProduct == product));
            DataManager.Instance.Save();
            saves = 0;

            PurchaseFlow.RequestPurchase(product.id);
            game.Wait(0.1f);
            DataManager.Instance.Save();
            Assert.Equal((product.id, 1), (product.id, saves));
        }
    }

    /// <summary>The product's button in the shop, or in the quick dialog if the shop doesn't show the product.</summary>
    private static IAPPriceButton ShowBuyButton(TestGame game, IAPProduct product)
    {
        var shop = game.OpenShop();
        if (shop.ShopItems.OfType<BaseIAPProductUIElement>().FirstOrDefault(view => view.IapProduct == product && view.Active) is { } element)
        {
            shop.FindInTree<ScrollView>()!.FocusOnItem(element);
            game.Wait(0.1f);
            return element.PriceButton;
        }

        ShopPanel.OpenQuickIapProductDialog(product);
        game.Wait(0.5f);
        return game.Find<QuickIAPProductDialog>().PriceButton;
    }

    private static IEnumerable<(RewardType, float)> ListedRewards(IAPProductItem item) => item switch
    {
        ConsumableProductItem consumable => [(item.RewardType, consumable.amount)],
        MultipleRewardsIAPItem several => several.RewardInfos.Select(static reward => (reward.RewardType, reward.Amount)),
        _ => [],
    };

    private static Dictionary<RewardType, float> Holdings(TestGame game) => CurrencyManager.Instance.Currencies.Keys
        .Select(currency => (Type: currency.AsRewardType(), Amount: game.Balance(currency)))
        .Append((Type: RewardType.Energy, Amount: game.Data.EnergyData.EnergyAtLastResetDate))
        .GroupBy(static holding => Group(holding.Type))
        .ToDictionary(static group => group.Key, static group => group.Sum(static holding => holding.Amount));

    /// <summary>Shards are counted together, because a generic shard reward picks its champion at random.</summary>
    private static RewardType Group(RewardType type) => $"{type}".EndsWith(nameof(RewardType.ChampionShard)) ? RewardType.ChampionShard : type;

    private static int ShopVersionWith(string id) => Rows(ShopProductsContainer.Folder, "ShopItems")
        .Where(row => row.TryGetProperty("ProductId", out var product) && product.ValueEquals(id))
        .Select(static row => row.TryGetProperty("Versions", out var versions) ? versions[0].GetInt32() : 1)
        .FirstOrDefault(1);

    private static IEnumerable<JsonElement> Rows(string folder, string list) =>
        Directory.EnumerateFiles(Path.Combine(TestGame.ContentFolder, "tables", folder), "*.json", SearchOption.AllDirectories)
            .SelectMany(file => JsonDocument.Parse(File.ReadAllText(file), _tableFormat).RootElement.GetProperty(list).EnumerateArray());
}
