using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>The single entry point for purchases. There is no payment step: a request is granted at once.</summary>
public static class PurchaseFlow
{
    private static readonly HostEvent<Action> _purchaseRequested = new();
    private static readonly HostEvent<Action<string, bool>> _purchaseCompleted = new();
    private static readonly HostEvent<Action> _pricesKnown = new();
    private static readonly PerHost<Session> _session = new(static () => new());

    public static event Action OnPurchaseRequested { add => _purchaseRequested.Add(value); remove => _purchaseRequested.Remove(value); }

    /// <summary>Raised with the product id and whether anything was granted. The game is saved after the listeners have run.</summary>
    public static event Action<string, bool> OnPurchaseCompleted { add => _purchaseCompleted.Add(value); remove => _purchaseCompleted.Remove(value); }

    public static event Action OnPricesKnown { add => _pricesKnown.Add(value); remove => _pricesKnown.Remove(value); }

    /// <summary>Price buttons show a loading icon until this is true.</summary>
    public static bool PricesKnown => _session.Value.PricesKnown;

    public static IAPProductContainer Catalogue => _session.Value.Catalogue;

    /// <summary>Called once at boot.</summary>
    public static void Init()
    {
        _session.Value.PricesKnown = true;
        _pricesKnown.Listeners?.Invoke();
    }

    public static IAPProduct? GetProduct(string productId) => Catalogue.Find(productId);

    /// <summary>The purchase completes inside this call, so set any state that a listener needs beforehand.</summary>
    /// <returns>False if the request is refused: another purchase is in progress, or the product is sold out.</returns>
    public static bool RequestPurchase(string productId)
    {
        var session = _session.Value;
        var product = GetProduct(productId);
        if (session.IsPurchaseInProgress || (product != null && ProductRepositoryData.Current.IsSoldOut(product)))
        {
            return false;
        }

        List<IAPProductItem> granted = [];
        session.IsPurchaseInProgress = true;
        try
        {
            _purchaseRequested.Listeners?.Invoke();
            if (product != null)
            {
                Grant(product, out granted);
            }
        }
        finally
        {
            session.IsPurchaseInProgress = false;
            RewardGranter.GrantAndShow(() => Complete(productId, granted));
        }

        return true;
    }

    /// <summary>Grants the non-consumable items of every owned product again.</summary>
    /// <returns>The number of products restored.</returns>
    public static int RestorePurchases()
    {
        var repository = ProductRepositoryData.Current;
        var owned = Catalogue.Products.FindAll(repository.IsSoldOut);
        owned.ForEach(product => repository.RestoreProduct(product));
        return owned.Count;
    }

    private static void Grant(IAPProduct product, out List<IAPProductItem> granted)
    {
        var repository = ProductRepositoryData.Current;
        repository.PurchaseProduct(product, out granted);
        if (granted.Exists(static item => item is NoAdsItem))
        {
            // Ads can be removed only once, so the other products that remove them are retired.
            Catalogue.Products.FindAll(other => other.IsProductHasNoAds() && !repository.IsPurchased(other.id)).ForEach(repository.SetAsPurchased);
        }
    }

    private static List<(RewardType Type, float Amount)> Complete(string productId, List<IAPProductItem> granted)
    {
        var rewards = granted.SelectMany(static item => item.GrantedRewards).ToList();
        _purchaseCompleted.Listeners?.Invoke(productId, granted.Count > 0);
        return rewards;
    }

    private sealed class Session
    {
        public IAPProductContainer Catalogue { get; } = IAPProductContainer.LoadCatalogue();

        public bool PricesKnown { get; set; }

        public bool IsPurchaseInProgress { get; set; }
    }
}
