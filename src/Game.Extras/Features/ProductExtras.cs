using Game.Core;
using Game.Offers;

namespace Game.Extras;

/// <summary>More of <see cref="IAPProductContainer"/>.</summary>
public static class ProductExtras
{
    public static void RemoveProduct(this IAPProductContainer container, IAPProduct product)
    {
        if (container.Find(product.id) is { } listed)
        {
            container.Products.Remove(listed);
            VaskLogger.Log(product.id + " is removed from container!", LogCategoryType.IAP);
        }
    }
}
