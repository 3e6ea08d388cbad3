/*
 * Two cost buttons sit side by side along the bottom edge of their parent and report a confirmed
 * press as a number of draws. The constructor fixes the captions and callbacks, while SetPrices
 * may be called again whenever a price changes. The purchase callback receives only the count, so
 * its owner has to know which price applies.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The two buttons at the bottom of a tab that buy one draw or ten. Without the diamonds they lead to the shop.</summary>
public sealed class PurchaseButtons : Element
{
    public const float Height = 214;

    /// <param name="purchase">Receives the number of draws.</param>
    public PurchaseButtons(string caption, string bundleCaption, Action<int> purchase)
    {
        Anchor = Anchor.FillBottom;
        Size = new(0, Height);
        PurchaseButton = AddButton(UIColor.Green, caption, 24, () => purchase(1));
        // The first button spans x 24 to 532 and this one starts at 548, which leaves a gap of 16.
        PurchaseBundleButton = AddButton(UIColor.Orange, bundleCaption, 548, () => purchase(CardManager.BundleCardAmount));
    }

    public Kit.CostButton PurchaseButton { get; }

    public Kit.CostButton PurchaseBundleButton { get; }

    public void SetPrices((CurrencyType Currency, int Amount) single, (CurrencyType Currency, int Amount) bundle)
    {
        SetPrice(PurchaseButton, single.Currency, single.Amount);
        SetPrice(PurchaseBundleButton, bundle.Currency, bundle.Amount);
    }

    private static void SetPrice(Kit.CostButton button, CurrencyType currency, int amount)
    {
        bool isPaidWithPacks = currency == CurrencyType.CardPack;
        // Only a positive amount in a currency other than card packs becomes a cost. Packs get an
        // empty cost and show the balance against the price as text instead, and an amount of zero
        // or less reads as free.
        button.SetCost(isPaidWithPacks || amount <= 0 ? [] : [(currency, amount)]);
        if (isPaidWithPacks)
        {
            button.Text = RecurringText.Of($"{currency.InlineIcon()} {BalanceFormatter.FormatFraction(currency.Balance(), amount)}");
        }
        else if (amount <= 0)
        {
            button.Text = "FREE";
        }
    }

    private Kit.CostButton AddButton(UIColor color, string caption, float x, Action confirmed) => Add(new Kit.CostButton(color, caption, 64)
    {
        Confirmed = confirmed,
        Refused = static _ => UIManager.Instance.Navigation.SlideTo(NavigationState.Shop),
    }.At(x, 16, 508, 164));
}
