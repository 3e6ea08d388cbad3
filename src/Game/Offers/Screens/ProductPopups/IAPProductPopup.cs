using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Base class of the popups that sell one product and close when it has been bought.</summary>
public abstract class IAPProductPopup : Popup
{
    /// <param name="productIds">One for each shop version; a version without its own sells the first.</param>
    protected IAPProductPopup(UIColor color, OfferBanner banner, params string[] productIds)
        : base("", color, OfferLayout.Width, OfferLayout.Height)
    {
        ShowExitButtonImmediately = false;
        IAPProduct = Offer.GetProduct(productIds.ElementAtOrDefault(ShopRemoteConfig.Current.ShopVersion - 1) ?? productIds[0]);
        Window.Title.Text = IAPProduct.Title;
        Window.Body.Add(banner);
        Details = Window.Body.Add(new Kit.Panel("inset").AtOfferDetails());
        Window.Body.Add(new IAPPriceButton(68) { Product = IAPProduct, Children = { new Kit.Shine() } }.AtOfferPrice());
    }

    public IAPProduct IAPProduct { get; }

    protected Kit.Panel Details { get; }

    public override void Setup()
    {
        base.Setup();
        PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
    }

    protected void ShowItems() => Details.Add(new ProductItemsRow(220).Inset(0, 0, 0, 0)).Show(IAPProduct.Items);

    /// <summary>Another product can sell this one out, since several remove the ads.</summary>
    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        if (IsInitialized && isPurchased && (productId == IAPProduct.id || ProductRepositoryData.Current.IsSoldOut(IAPProduct)))
        {
            Exit();
        }
    }
}
