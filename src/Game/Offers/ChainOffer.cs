using Engine;
using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>Free and paid links that are taken in order. The chain starts over whenever it returns.</summary>
public sealed class ChainOffer : TimedOffer
{
    public const string ChainOfferFreeSource = "chain_offer_free";

    /// <summary>Raised with the new chain index and the link that was taken.</summary>
    public event Action<int, ChainOfferProduct>? OnChainOfferPurchased;

    public override OfferType OfferType => OfferType.Chain;

    public int OfferVersion => Remote.ChainOfferRemoteConfig.data.Version;

    public List<ChainOfferProduct> Products => (Config.ChainOfferProductsLists.Find(list => list.Version == OfferVersion) ?? Config.ChainOfferProductsLists[0]).Products;

    protected override BaseOfferData Record => Data;

    protected override OfferSystemConfig SystemConfig => Config;

    protected override bool ReturnsAfterCompletion => true;

    protected override IAPProduct? ProductOnSale => IsActivate() ? Products[GetCurrentIndex()].IapProduct : null;

    private static ChainOfferSystemConfig Config => ChainOfferSystemConfig.Current;

    private static ChainOfferData Data => OffersData.Current.ChainOfferData;

    public override PopupType GetPopupType() => PopupType.ChainOffer;

    /// <summary>Clamped, because a remote version may have shortened the chain.</summary>
    public int GetCurrentIndex() => FindNextLink(Data.ChainIndex) ?? Products.Count - 1;

    public void PurchaseChainOfferProduct(ChainOfferProduct product)
    {
        if (!IsActivate() || product != Products[GetCurrentIndex()])
        {
            VaskLogger.Log("Product is not available so you can't buy it.", LogCategoryType.Offers);
        }
        else if (product.IapProduct is { } paid)
        {
            PurchaseFlow.RequestPurchase(paid.id);
        }
        else
        {
            GrantFree(product.FreeItems, ChainOfferFreeSource, claim: ActivateNextProduct);
        }
    }

    public override void DeactivateOffer()
    {
        Data.ChainIndex = 0;
        base.DeactivateOffer();
    }

    public override void CompleteOffer()
    {
        Data.ChainIndex = 0;
        base.CompleteOffer();
    }

    protected override void OnIAPPurchaseComplete() => ActivateNextProduct();

    private int? FindNextLink(int startIndex) =>
        Products.FindIndex(Math.Min(startIndex, Products.Count), static link => !link.IsEmpty) is >= 0 and var index ? index : null;

    private void ActivateNextProduct()
    {
        int taken = GetCurrentIndex();
        if (FindNextLink(taken + 1) != null)
        {
            Data.ChainIndex = taken + 1;
        }
        else
        {
            CompleteOffer();
        }

        OnChainOfferPurchased?.Invoke(Data.ChainIndex, Products[taken]);
    }
}

public sealed class ChainOfferSystemConfig : OfferSystemConfig
{
    public List<ChainOfferProductsList> ChainOfferProductsLists = [];

    public static ChainOfferSystemConfig Current => Tables.Get<ChainOfferSystemConfig>("offers/chain");
}

/// <summary>The chain of one remote version.</summary>
public sealed class ChainOfferProductsList
{
    public int Version;

    /// <summary>In the order in which they are taken.</summary>
    public List<ChainOfferProduct> Products = [];
}

/// <summary>A link of the chain: free items, or a product.</summary>
public sealed class ChainOfferProduct
{
    /// <summary>Empty for a free link.</summary>
    public string ProductId = "";
    public List<IAPProductItem> FreeItems = [];

    public IAPProduct? IapProduct => ProductId == "" ? null : Offer.GetProduct(ProductId);

    /// <summary>True for a free link none of whose items can be granted; the chain steps over it.</summary>
    public bool IsEmpty => ProductId == "" && !FreeItems.Exists(static item => item.CanGrant);

    public List<IAPProductItem> GetItems() => IapProduct?.Items ?? FreeItems;
}

public sealed class ChainOfferRemoteConfig : BaseRemoteSO<ChainOfferRemoteData>
{
    public ChainOfferRemoteConfig() => key = "chain_offer_config";
}

public sealed class ChainOfferRemoteData
{
    public bool IsActive;

    /// <summary>Selects the product list to sell.</summary>
    public int Version;
}
