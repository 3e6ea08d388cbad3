namespace Game.Offers;

/// <summary>A shop entry that sells a product.</summary>
public sealed class IAPShopItemConfig : BaseShopItemConfig
{
    public string ProductId = "";

    /// <summary>Text of a starburst on the entry; empty for none.</summary>
    public string Badge = "";

    public IAPProduct Product => PurchaseFlow.GetProduct(ProductId) ?? throw new InvalidDataException($"The catalogue has no product '{ProductId}'.");
}
