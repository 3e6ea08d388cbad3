/*
 * Sells the pet shop's three kinds of offer and restocks them by day, week and month. Init
 * subscribes to ads, purchases and the clock; each clock update checks the periods and then tells
 * the timer's listeners. TryPurchase settles diamond bundles at once, while videos and store
 * products usually finish later in OnVideoEnded and OnProductPurchased. Completed sales of all
 * kinds meet in BookPurchase, which counts them in the saved data and raises the purchase event.
 */
using System.Globalization;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Offers;

namespace Game.Pets;

/// <summary>Sells and restocks the pet shop's offers.</summary>
public sealed class PetsShopController(PetsShopPersistentData data, PetsShopConfig config)
{
    private static readonly HostEvent<Action<ShopReplenishType>> _shopReplenished = new();
    private static readonly HostEvent<Action> _timerChanged = new();
    private static readonly HostEvent<Action<PetsShopElement, ShopReplenishType>> _petsShopElementPurchased = new();

    public static readonly ShopReplenishType[] ShopReplenishTypes = [ShopReplenishType.Daily, ShopReplenishType.Weekly, ShopReplenishType.Monthly];

    /// <summary>
    /// The video offer whose ad is running, or null; while it is set, no second video can be
    /// started.
    /// </summary>
    private PetsShopRwElement? _pendingVideo;

    public static event Action<ShopReplenishType> OnShopReplenished { add => _shopReplenished.Add(value); remove => _shopReplenished.Remove(value); }

    public static event Action OnTimerChanged { add => _timerChanged.Add(value); remove => _timerChanged.Remove(value); }

    public static event Action<PetsShopElement, ShopReplenishType> OnPetsShopElementPurchased
    {
        add => _petsShopElementPurchased.Add(value);
        remove => _petsShopElementPurchased.Remove(value);
    }

    /// <summary>
    /// Checks the periods right away, so a restock that fell due while the game was closed doesn't
    /// wait for the first clock update.
    /// </summary>
    public void Init()
    {
        RewardedService.OnRWAdWatched += OnVideoEnded;
        PurchaseFlow.OnPurchaseCompleted += OnProductPurchased;
        GameClock.OnTimeUpdate += OnTimeUpdate;
        CheckPeriods();
    }

    /// <summary>A video offer follows its placement, which is what grants or refuses the reward.</summary>
    public int GetPurchasesLeft(PetsShopElement element, ShopReplenishType replenishType) =>
        element is PetsShopRwElement video ? video.ClaimsLeft : Math.Max(0, element.MaxStockAmount - data.GetPurchasedCount(element.ID, replenishType));

    /// <summary>
    /// Unset belongs to no restock period, so nothing is in stock under it.
    /// </summary>
    public bool IsInStock(PetsShopElement element, ShopReplenishType replenishType) =>
        replenishType != ShopReplenishType.Unset && GetPurchasesLeft(element, replenishType) > 0;

    public bool IsAnyRwElementClaimable() => config.RwElements.Exists(static element => element.ClaimsLeft > 0);

    /// <summary>
    /// Can be zero or negative between the due moment and the clock update that restocks.
    /// </summary>
    public TimeSpan GetShopReplenishTimeRemaining(ShopReplenishType replenishType) => Time.ToUtc(data.GetShopReplenishTime(replenishType)) - GameClock.Now;

    /// <summary>Does nothing if the offer is out of stock or its price can't be paid.</summary>
    public void TryPurchase(PetsShopElement element, ShopReplenishType replenishType)
    {
        // An offer out of stock becomes null, which matches no case below.
        switch (IsInStock(element, replenishType) ? element : null)
        {
            case PetsShopInGameCurrencyElement bundle when CurrencyType.Diamond.CanPay(bundle.Price):
                RewardGranter.GrantAndShow(() => BuyWithDiamonds(bundle, replenishType));
                break;
            case PetsShopRwElement video when _pendingVideo == null:
                Claim(video);
                break;
            case PetsShopIAPElement product:
                // Only starts the purchase; the count rises in OnProductPurchased once it is
                // granted.
                PurchaseFlow.RequestPurchase(product.ProductId);
                break;
        }
    }

    /// <summary>
    /// Moves the date and clears the counts without raising OnShopReplenished; CheckPeriods does
    /// that itself.
    /// </summary>
    public void RefreshReplenishTime(ShopReplenishType replenishType)
    {
        data.RefreshReplenishTime(replenishType);
        PetsUtils.Report($"Shop replenished for {replenishType}!");
    }

    public void LogShopReplenishTimes() => PetsUtils.Report("Shop replenish times: \n" + string.Join(
        "\n", ShopReplenishTypes.Select(type => string.Create(CultureInfo.InvariantCulture, $"{type}: {data.GetShopReplenishTime(type)}"))));

    private void OnTimeUpdate(DateTime utcNow)
    {
        CheckPeriods();
        _timerChanged.Listeners?.Invoke();
    }

    private void CheckPeriods()
    {
        foreach (var type in ShopReplenishTypes)
        {
            // Capping comes first because a missing date reads as the earliest possible one and
            // would count as due.
            data.CapReplenishTime(type);
            // Missed periods are not made up: a weekly restock due on day 1 but checked on day 10
            // happens once, and the next falls on day 17.
            if (GameClock.Today >= data.GetShopReplenishTime(type))
            {
                // The video offers follow the ad counters, whose own tick may come later than this one.
                AdManager.Instance.RewardedService.RWDailyCalculator.TryResetDailyDatas();
                RefreshReplenishTime(type);
                _shopReplenished.Listeners?.Invoke(type);
            }
        }
    }

    /// <summary>
    /// Runs inside the reward grant, so payment, goods and purchase count are handled in one
    /// callback; the returned list is what gets shown.
    /// </summary>
    private List<(RewardType Type, float Amount)> BuyWithDiamonds(PetsShopInGameCurrencyElement bundle, ShopReplenishType replenishType)
    {
        CurrencyType.Diamond.Pay(bundle.Price);
        OmbreluxLogger.Current.DiamondSpent("PetShopMarket", (int)bundle.Price);
        foreach (var item in bundle.CurrencyModifications)
        {
            item.CurrencyType.Receive(item.Value);
            // Called for every item but sends only for eggs, with the price of the whole bundle: 5
            // eggs and 50 food for 100 diamonds give one event with price 100.
            PetShopUtils.TrySendEggClaimedEvent(item.CurrencyType, (int)item.Value, "PetShopMarket", bundle.Price);
        }

        BookPurchase(bundle, replenishType, "Diamond", bundle.Price);
        return bundle.GetRewards();
    }

    private void Claim(PetsShopRwElement video)
    {
        _pendingVideo = video; // set first: a video may end inside the call
        var response = AdManager.Instance.RewardedService.Trigger(video.RWAdSource, null);
        // Only ShowAdVideo leaves the offer pending, as its result arrives in OnVideoEnded. A free
        // claim is booked below at once, and other answers book nothing.
        if (response != RwTriggerResponseType.ShowAdVideo)
        {
            _pendingVideo = null;
        }

        if (response == RwTriggerResponseType.ClaimedFree)
        {
            BookPurchase(video, ShopReplenishType.Daily, "free");
        }
    }

    private void OnVideoEnded(RWAdSource source, PavlorRewardedAdResult result)
    {
        // Taken and cleared before the checks, so an aborted video also frees the shop for the
        // next one.
        var video = _pendingVideo;
        _pendingVideo = null;
        // The event is raised for ads started elsewhere too, so the placement has to match and the
        // video must have been watched to the end.
        if (video?.RWAdSource.Guid == source.Guid && result == PavlorRewardedAdResult.Finished)
        {
            BookPurchase(video, ShopReplenishType.Daily, "RW");
        }
    }

    private void OnProductPurchased(string productId, bool isGranted)
    {
        foreach (var type in ShopReplenishTypes)
        {
            // Each period keeps its own count, so a product listed under both Daily and Weekly is
            // booked in both.
            if (isGranted && config.GetIAPElements(type).Find(element => element.ProductId == productId) is { } element)
            {
                BookPurchase(element, type, "IAP");
            }
        }
    }

    /// <summary>
    /// Neither charges nor grants anything. The count is raised before the listeners are called, so
    /// they already see the reduced stock.
    /// </summary>
    private void BookPurchase(PetsShopElement element, ShopReplenishType replenishType, string source, float diamondPrice = 0)
    {
        data.IncreasePurchaseCount(element.ID, replenishType);
        OmbreluxLogger.Current.PetShopOfferClaimed(element.Name, source, (int)diamondPrice);
        _petsShopElementPurchased.Listeners?.Invoke(element, replenishType);
    }
}
