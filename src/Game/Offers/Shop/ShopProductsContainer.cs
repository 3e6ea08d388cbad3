namespace Game.Offers;

/// <summary>A list of shop entries: one file in <c>tables/shop</c>, or the layout of one shop version.</summary>
public sealed class ShopProductsContainer
{
    public const string Folder = "shop";

    public List<BaseShopItemConfig> ShopItems = [];

    /// <summary>The entries whose product holds nothing but diamonds, in layout order.</summary>
    public IEnumerable<IAPShopItemConfig> DiamondPacks =>
        ShopItems.OfType<IAPShopItemConfig>().Where(static entry => entry.Product.Items.TrueForAll(static item => item is DiamondItem));

    /// <summary>Returns the smallest diamond pack that covers the amount, else the largest; null if the layout has none.</summary>
    public IAPProduct? FindDiamondPack(float amount)
    {
        var packs = DiamondPacks.Select(static entry => entry.Product).OrderBy(CountDiamonds).ToList();
        return packs.Find(pack => CountDiamonds(pack) >= amount) ?? packs.LastOrDefault();
    }

    private static float CountDiamonds(IAPProduct product) => product.Items.OfType<DiamondItem>().Sum(static item => item.amount);
}
