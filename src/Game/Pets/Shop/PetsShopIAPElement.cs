/*
 * Describes an offer sold through the purchase flow, with its product ID also serving as the key
 * of its counts.
 */
using Game.Data;
using Game.Offers;

namespace Game.Pets;

public sealed class PetsShopIAPElement : PetsShopElement
{
    public string ProductId = "";
    public int MaxStockCount = 3;

    public IAPProduct? IAPProduct => PurchaseFlow.GetProduct(ProductId);

    public override string ID => ProductId;

    public override int MaxStockAmount => MaxStockCount;

    /// <summary>
    /// Empty if the product isn't found; items that aren't consumable are left out.
    /// </summary>
    public override List<(RewardType Type, float Amount)> GetRewards() => [.. IAPProduct?.Items.OfType<ConsumableProductItem>().SelectMany(static item => item.Rewards) ?? []];
}
