/*
 * Builds a popup around one product id and ties its life to that product's sale state. The
 * constructor looks up the product and chooses between a layout with item tiles and a shorter one
 * without. Init refuses to open once the product is off sale, and the subscription made in Setup
 * closes an open popup when a purchase ends the sale.
 */
using System.Numerics;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Base class of the popups that sell one product. They open only until it has been bought, and then close.</summary>
public abstract class IAPProductPopup : Popup
{
    protected IAPProductPopup(string productId, UIColor color, OfferBanner banner)
        : base("", color, OfferLayout.Width, OfferLayout.Height)
    {
        ShowExitButtonImmediately = false;
        IAPProduct = Offer.GetProduct(productId);
        Window.Title.Text = IAPProduct.Title;
        Window.Body.Add(banner);
        var priceButton = Window.Body.Add(new IAPPriceButton(68) { Product = IAPProduct, Children = { new Kit.Shine() } }.AtOfferPrice());
        if (IAPProduct.Items.Exists(static item => item is ConsumableProductItem))
        {
            Window.Body.Add(new Kit.Panel("inset").AtOfferDetails()).Add(new ProductItemsRow(220).Inset(0, 0, 0, 0)).Show(IAPProduct.Items);
        }
        else
        {
            // Positive y points up, so the price rises by 308 into the unused details area and the
            // frame shrinks by the same 308.
            priceButton.Position += new Vector2(0, OfferLayout.DetailsStep);
            Window.Frame.Size -= new Vector2(0, OfferLayout.DetailsStep);
        }
    }

    public IAPProduct IAPProduct { get; }

    /// <summary>Another product can sell this one out, since several remove the ads.</summary>
    private bool IsOnSale => !ProductRepositoryData.Current.IsSoldOut(IAPProduct) && !ProductRepositoryData.Current.IsPurchasedInTimeline(IAPProduct.id);

    public override void Setup()
    {
        base.Setup();
        PurchaseFlow.OnPurchaseCompleted += (_, _) => CloseIfSold();
    }

    public override void Init()
    {
        if (IsOnSale)
        {
            base.Init();
        }
    }

    private void CloseIfSold()
    {
        // This runs after failed purchases too, so it checks the sale state again instead of
        // relying on the event.
        if (IsInitialized && !IsOnSale)
        {
            Exit();
        }
    }
}
