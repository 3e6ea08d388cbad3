namespace Game.Offers;

/// <summary>A shop entry that sells a product.</summary>
public sealed class IAPShopItemConfig : BaseShopItemConfig
{
    public string ProductId = "";

    public IAPProduct Product => PurchaseFlow.GetProduct(ProductId) ?? throw new InvalidDataException($"The catalogue has no product '{ProductId}'.");
}
