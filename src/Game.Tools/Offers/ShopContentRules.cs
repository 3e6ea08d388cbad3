/*
 * Checks the shop's tables and yields one message per problem, each naming the table it was found
 * in. Check runs CheckProducts over the product tables and CheckEntries over the shop entry
 * tables. Both look ids up through PurchaseFlow, so a product must be known there to count.
 */
using Engine;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;

namespace Game.Tools;

internal sealed class ShopContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
        [.. Tables.NamesIn(IAPProductContainer.Folder).SelectMany(CheckProducts), .. Tables.NamesIn(ShopProductsContainer.Folder).SelectMany(CheckEntries)];

    private static IEnumerable<string> CheckProducts(string table)
    {
        foreach (var product in Tables.Get<IAPProductContainer>(table).Products)
        {
            string row = $"tables/{table}.json: product '{product.id}'";
            // Looking the id up must lead back to this very product. If two products share an id,
            // the one that the lookup doesn't return is reported.
            if (product.id == "" || PurchaseFlow.GetProduct(product.id) != product)
            {
                yield return $"{row}: id is empty or taken";
            }

            if (product.Price <= 0 || product.Items.Count == 0)
            {
                yield return $"{row}: needs a Price and Items";
            }

            // Both reward types belong to one pattern, so an item is reported for an amount of
            // zero or less, or for either of these types.
            foreach (var item in product.Items.OfType<ConsumableProductItem>()
                .Where(static item => item.amount <= 0 || item.RewardType is RewardType.None or RewardType.NonConsumable))
            {
                yield return $"{row}: {item.Kind} needs an amount and a RewardType";
            }
        }
    }

    private static IEnumerable<string> CheckEntries(string table)
    {
        foreach (var entry in Tables.Get<ShopProductsContainer>(table).ShopItems)
        {
            if (!ShopItem.IsView(entry.View))
            {
                yield return $"tables/{table}.json: View '{entry.View}' is not a {nameof(ShopItem)} class";
            }

            // Only entries sold for money carry a ProductId; the others end with the view check.
            if (entry is IAPShopItemConfig { ProductId: var id } && PurchaseFlow.GetProduct(id) == null)
            {
                yield return $"tables/{table}.json: ProductId '{id}' is not in the catalogue";
            }
        }
    }
}
