using Engine;
using Game.Core;

namespace Game.Offers;

/// <summary>Something the player can buy: a row of a table in <c>tables/products</c>.</summary>
public sealed class IAPProduct
{
    /// <summary>Unique in the catalogue, and the key of the saved record.</summary>
    public string id = "";
    public string Title = "";
    public float Price;
    public ProductType ProductType;

    /// <summary>In grant order.</summary>
    public List<IAPProductItem> Items = [];

    public float LocalizedPrice { get; private set; }

    /// <summary>ISO 4217 code of the currency of <see cref="LocalizedPrice"/>.</summary>
    public string IsoCurrencyCode { get; private set; } = "";

    /// <summary>True if the product can be bought only once, because it holds a non-consumable item.</summary>
    public bool IsOnceOnly => Items.Exists(static item => item.IsSuitableForRestore());

    /// <summary>False while no item could be granted, such as energy before energy is in use.</summary>
    public bool CanGrant => Items.Exists(static item => item.CanGrant);

    public void Setup(float localizedPrice, string isoCurrencyCode)
    {
        Price = localizedPrice;
        LocalizedPrice = localizedPrice;
        IsoCurrencyCode = isoCurrencyCode;
    }

    /// <summary>Grants the items in order. An item that fails is logged and doesn't hold up the others.</summary>
    public List<GrantedItem> Purchase() => [.. Items.Select(TryGrant).OfType<GrantedItem>()];

    /// <summary>Grants the non-consumable items again.</summary>
    public void Restore()
    {
        foreach (var item in Items)
        {
            bool isRestored = item.IsSuitableForRestore() && TryGrant(item) != null;
            VaskLogger.Log($"product_id: {item.Kind}{(isRestored ? "restored" : "")}", LogCategoryType.IAP);
        }
    }

    public bool IsProductHasNoAds() => Items.Exists(static item => item is NoAdsItem);

    public bool IsBundleProduct() => Items.Count > 1;

    private GrantedItem? TryGrant(IAPProductItem item)
    {
        if (!item.CanGrant)
        {
            VaskLogger.Log($"Product {id}: {item.Kind} can't be granted now.", LogCategoryType.IAP); // its feature is switched off
            return null;
        }

        try
        {
            return new(item, item.Purchase());
        }
        catch (Exception exception)
        {
            Log.Write($"Product {id}: granting {item.Kind} failed: {exception}");
            return null;
        }
    }
}
