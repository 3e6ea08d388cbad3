using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The ways into the shop for a player who lacks something. They work over any screen, without building the shop.</summary>
public sealed partial class ShopPanel
{
    /// <summary>Offers the smallest diamond pack that covers the missing amount.</summary>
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
        float missing = price - CurrencyType.Diamond.Balance();
        if (missing > 0)
        {
            OpenQuickIapProductDialogForMinimumDiamondProduct(missing);
        }

        return missing <= 0;
    }

    public static void OpenQuickIapProductDialog(IAPProduct product, string description = " ") =>
        UIManager.Instance.GetDialog<QuickIAPProductDialog>().Init(product, description);

    /// <summary>Offers the missing champion tokens for diamonds.</summary>
    public static void OpenDiamondExchangeDialog(CurrencyType currencyType, float amount) =>
        UIManager.Instance.GetDialog<DiamondExchangeDialog>().Init(currencyType, amount);

    /// <summary>Rounds up, so that a missing fraction doesn't read as 0.</summary>
    internal static string DescribeMissing(CurrencyType currency, float amount) =>
        BalanceFormatter.FormatCurrency(MathF.Ceiling(amount), "You need ", currency.InlineIcon() + " more.");
}
