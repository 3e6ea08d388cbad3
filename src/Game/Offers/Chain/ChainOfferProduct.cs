namespace Game.Offers;

/// <summary>A link of the chain: free items, or a product.</summary>
public sealed class ChainOfferProduct
{
    /// <summary>Empty for a free link.</summary>
    public string ProductId = "";
    public List<IAPProductItem> FreeItems = [];

    public IAPProduct? IapProduct => ProductId == "" ? null : Offer.GetProduct(ProductId);

    /// <summary>True for a free link none of whose items can be granted; the chain steps over it.</summary>
    public bool IsEmpty => ProductId == "" && !FreeItems.Exists(static item => item.CanGrant);

    public List<IAPProductItem> GetItems() => IapProduct?.Items ?? FreeItems;
}
