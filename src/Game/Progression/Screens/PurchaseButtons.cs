using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The two buttons at the bottom of a tab that buy one draw or ten. Without the diamonds they lead to the shop.</summary>
public sealed class PurchaseButtons : Element
{
    public const float Height = 214;

    private readonly Kit.NotificationDot _indicator = new();
    private readonly Kit.DiscountBadge _discount;
    private readonly bool _hasDiscount;

    /// <param name="purchase">Receives the number of draws.</param>
    public PurchaseButtons(string caption, string bundleCaption, int price, int bundlePrice, Action<int> purchase)
    {
        int discount = 100 - 100 * bundlePrice / Math.Max(1, price * CardManager.BundleCardAmount);
        Anchor = Anchor.FillBottom;
        Size = new(0, Height);
        _hasDiscount = discount > 0;
        PurchaseButton = AddButton(UIColor.Green, caption, 24, () => purchase(1));
        PurchaseBundleButton = AddButton(UIColor.Orange, bundleCaption, 548, () => purchase(CardManager.BundleCardAmount));
        PurchaseButton.Add(_indicator);
        _discount = PurchaseBundleButton.Add(new Kit.DiscountBadge(UIColor.Red, $"-{discount}%", 120).CenterAt(466, 6));
    }

    public Kit.CostButton PurchaseButton { get; }

    public Kit.CostButton PurchaseBundleButton { get; }

    public void SetPrices((CurrencyType Currency, int Amount) single, (CurrencyType Currency, int Amount) bundle)
    {
        SetPrice(PurchaseButton, single.Currency, single.Amount);
        SetPrice(PurchaseBundleButton, bundle.Currency, bundle.Amount);
        _indicator.Active = PurchaseButton.IsAffordable && (single.Currency != CurrencyType.Diamond || single.Amount <= 0); // what is sold isn't news
        _discount.Active = _hasDiscount && bundle.Currency == CurrencyType.Diamond;
    }

    private static void SetPrice(Kit.CostButton button, CurrencyType currency, int amount)
    {
        button.ShowsBalance = currency == CurrencyType.CardPack;
        button.SetCost(amount > 0 ? [(currency, amount)] : []);
        if (amount <= 0)
        {
            button.Text = "FREE";
        }
    }

    private Kit.CostButton AddButton(UIColor color, string caption, float x, Action confirmed)
    {
        Kit.CostButton? button = null;
        return button = Add(new Kit.CostButton(color, caption, 64)
        {
            Confirmed = confirmed,
            Refused = missing => UIManager.Instance.NotificationBoxController.OfferShop(missing, button!),
        }.At(x, 16, 508, 164));
    }
}
