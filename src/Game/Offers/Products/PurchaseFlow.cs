using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>The single entry point for purchases.</summary>
public static class PurchaseFlow
{
    private static readonly HostEvent<Action> _purchaseRequested = new();
    private static readonly HostEvent<Action<string, bool>> _purchaseCompleted = new();
    private static readonly HostEvent<Action> _pricesKnown = new();
    private static readonly PerHost<Session> _session = new(static () => new());
    private static readonly HostSlot<IPlatformStore> _store = new();

    public static event Action OnPurchaseRequested { add => _purchaseRequested.Add(value); remove => _purchaseRequested.Remove(value); }

    /// <summary>Raised with the product id and whether anything was granted; false also if the player cancelled. The game is saved after the listeners have run.</summary>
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

    /// <summary>Asks for the payment. While it is null nobody can answer, and every purchase is confirmed at once.</summary>
    public static IPlatformStore? Store
    {
        get => _store.Value;
        set => _store.Value = value;
    }

    public static bool IsPurchaseInProgress => _session.Value.IsPurchaseInProgress;

    /// <summary>Asks the store for the payment, and grants the product once it is paid: inside this call or later.</summary>
    /// <returns>False if the request is refused: another purchase is in progress, or the product is sold out.</returns>
    public static bool RequestPurchase(string productId)
    {
        var session = _session.Value;
        var product = GetProduct(productId);
        if (session.IsPurchaseInProgress || (product != null && ProductRepositoryData.Current.IsSoldOut(product)))
        {
            return false;
        }

        session.IsPurchaseInProgress = true;
        try
        {
            _purchaseRequested.Listeners?.Invoke();
            if (product == null || Store == null)
            {
                Finish(productId, product);
            }
            else
            {
                Store.RequestPayment(product, isPaid => Finish(productId, isPaid ? product : null));
            }
        }
        catch when (session.IsPurchaseInProgress)
        {
            Finish(productId, null); // the store could not ask
            throw;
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

    /// <param name="paid">Null if nothing is to be granted.</param>
    private static void Finish(string productId, IAPProduct? paid) => RewardGranter.GrantAndShow(() =>
    {
        List<GrantedItem> granted = [];
        try
        {
            granted = paid == null ? [] : Grant(paid);
        }
        finally
        {
            _session.Value.IsPurchaseInProgress = false;
            _purchaseCompleted.Listeners?.Invoke(productId, granted.Count > 0);
        }

        return [.. granted.SelectMany(static item => item.Rewards)];
    });

    private static List<GrantedItem> Grant(IAPProduct product)
    {
        var repository = ProductRepositoryData.Current;
        repository.PurchaseProduct(product, out var granted);
        if (granted.Exists(static granted => granted.Item is NoAdsItem))
        {
            // Ads can be removed only once, so the other products that remove them are retired.
            Catalogue.Products.FindAll(other => other.IsProductHasNoAds() && !repository.IsPurchased(other.id)).ForEach(repository.SetAsPurchased);
        }

        return granted;
    }

    private sealed class Session
    {
        public IAPProductContainer Catalogue { get; } = IAPProductContainer.LoadCatalogue();

        public bool PricesKnown { get; set; }

        public bool IsPurchaseInProgress { get; set; }
    }
}
