using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>Sells a product and then gives a second set of items for free. Claiming those completes the offer for good.</summary>
public sealed class OnePlusOneOffer : TimedOffer
{
    public const string OnePlusOneOfferFreeSource = "one_plus_one_offer_free";

    /// <summary>Raised when the paid half has been bought.</summary>
    public event Action? OnPurchased;

    public override OfferType OfferType => OfferType.OnePlusOne;

    public IAPProduct IAPProduct => GetProduct(Container.ProductId);

    public List<IAPProductItem> FreeItems => Container.FreeItems;

    protected override BaseOfferData Record => OffersData.Current.OnePlusOneOfferData;

    protected override OfferSystemConfig SystemConfig => Config;

    protected override bool ReturnsAfterCompletion => false;

    protected override IAPProduct ProductOnSale => IAPProduct;

    private static OnePlusOneOfferConfig Config => OnePlusOneOfferConfig.Current;

    private static OnePlusOneOfferOfferContainer Container =>
        Config.OfferContainers.Find(static container => container.Version == Remote.OnePlusOneOfferRemoteConfig.data.Version) ?? Config.OfferContainers[0];

    public override PopupType GetPopupType() => PopupType.OnePlusOneOffer;

    public override List<PopupType> GetLevelPopups(int level) => PopupIf(IsPopupLevel(level, Config.PopupMod));

    public int GetPurchasedCount() => OffersData.Current.OnePlusOneOfferData.PurchasedProductCount;

    /// <summary>Buys the paid half, or claims the free half once that is done.</summary>
    public void Purchase()
    {
        if (!IsActivate())
        {
            return;
        }

        if (GetPurchasedCount() <= 0)
        {
            PurchaseFlow.RequestPurchase(IAPProduct.id);
            return;
        }

        GrantFree(FreeItems, OnePlusOneOfferFreeSource, claim: () =>
        {
            OffersData.Current.OnePlusOneOfferData.PurchasedProductCount++;
            CompleteOffer();
        });
    }

    protected override void OnIAPPurchaseComplete()
    {
        OffersData.Current.OnePlusOneOfferData.PurchasedProductCount++;
        OnPurchased?.Invoke();
    }
}

public sealed class OnePlusOneOfferConfig : OfferSystemConfig
{
    public List<OnePlusOneOfferOfferContainer> OfferContainers = [];
    public int PopupMod = 3;

    public static OnePlusOneOfferConfig Current => Tables.Get<OnePlusOneOfferConfig>("offers/one_plus_one");
}

/// <summary>The paid and the free half of one remote version.</summary>
public sealed class OnePlusOneOfferOfferContainer
{
    public int Version = 1;
    public string ProductId = "";
    public List<IAPProductItem> FreeItems = [];
}

public sealed class OnePlusOneOfferRemoteConfig : BaseRemoteSO<OnePlusOneOfferRemoteData>
{
    public OnePlusOneOfferRemoteConfig() => key = "one_plus_one_offer_config";
}

public sealed class OnePlusOneOfferRemoteData
{
    public bool IsActive;

    /// <summary>Selects the product list to sell.</summary>
    public int Version;
}
