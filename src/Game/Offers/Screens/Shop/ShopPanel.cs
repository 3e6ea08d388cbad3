using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The shop, and the ways into it for a player who lacks something.</summary>
public static class ShopPanel
{
    /// <summary>Offers the smallest diamond pack that covers the missing amount, over whatever is on screen.</summary>
    public static void OpenQuickIapProductDialogForMinimumDiamondProduct(float amount)
    {
        if (ShopRemoteConfig.Current.GetShopProductsContainer().FindDiamondPack(amount) is { } pack)
        {
            OpenQuickIapProductDialog(pack, DescribeMissing(CurrencyType.Diamond, amount));
        }
    }

    /// <summary>Returns true if the player has the diamonds; otherwise offers a pack for the missing ones. Charges nothing.</summary>
    public static bool RequireDiamonds(float price)
    {
        float missing = price - CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Diamond);
        if (missing > 0)
        {
            OpenQuickIapProductDialogForMinimumDiamondProduct(missing);
        }

        return missing <= 0;
    }

    public static void OpenQuickIapProductDialog(IAPProduct product, string description = " ") =>
        UIManager.Instance.GetDialog<QuickIAPProductDialog>().Init(product, description);

    internal static string DescribeMissing(CurrencyType currency, float amount) =>
        BalanceFormatter.FormatCurrency(MathF.Ceiling(amount), "You need ", CurrencyManager.Instance.Currencies[currency].SpriteName.SpriteName() + " more.");
}
