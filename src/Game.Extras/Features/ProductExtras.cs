using Game.Core;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of <see cref="IAPProductContainer"/> and <see cref="OutOfEnergyPopup"/>.</summary>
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

    /// <summary>Adds the energy bundle of the current shop version, centred in the window.</summary>
    public static ShopItem CreateEnergyBundleShopItem(this OutOfEnergyPopup popup)
    {
        var item = popup.Children.OfType<Kit.Window>().Single().Body.Add(new BundleIAPProductUIElement { Name = "Shop Item", LocalScale = new(OutOfEnergyPopupView.ShopItemScale) });
        item.SetIAPProduct(PurchaseFlow.GetProduct("energy_bundle")!);
        item.Init();
        return item;
    }
}
