using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Offers;

/// <summary>Creates the offers, enables those whose remote switch is on, and updates them.</summary>
public sealed class OfferManager : Singleton<OfferManager>
{
    private readonly List<Offer> _allOffers = [];
    private List<Offer> _enabledOffers = [];

    public IReadOnlyList<Offer> EnabledOffers => _enabledOffers;

    /// <summary>Stat sources for blessings.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [GetOffer<BlessingsOffer>().StatsController];

    public void Init()
    {
        PurchaseFlow.Init();
        var offers = ReflectionUtils.FindSubClassesOf<Offer>().Where(static type => !type.IsAbstract).Select(Activator.CreateInstance).Cast<Offer>();
        Init([.. offers.OrderBy(static offer => offer.OfferType)]);
        EventChannels.LevelCompleted.OnValueChanged += _ => UpdateOffers();
        GameClock.OnTimeUpdate += UpdateOffersServerTime;
        GameClock.OnTimeUpdate += _ => UpdateOffers();
        LevelManager.OnTimelineCompleted += static () => ProductRepositoryData.Current.ResetOnTimelineComplete();
    }

    /// <summary>Called once a second and after every level.</summary>
    public void UpdateOffers() => UpdateOffers(useServerTime: false);

    public void UpdateOffersServerTime(DateTime utcNow) => UpdateOffers(useServerTime: true);

    /// <summary>Returns the offer of the given type, even if it is disabled.</summary>
    /// <exception cref="NullReferenceException">No such offer exists.</exception>
    public T GetOffer<T>()
        where T : Offer =>
        (T?)_allOffers.Find(static offer => offer is T) ?? throw new NullReferenceException("Offer is null");

    public void LogOffers() => _allOffers.ForEach(static offer => offer.LogOffer());

    public void ActivateAllOffers() => _enabledOffers.ForEach(static offer => offer.ActivateOffer());

    internal void Init(List<Offer> offers)
    {
        _allOffers.Clear();
        _allOffers.AddRange(offers.Select(offer => Object.Add(offer)));
        _allOffers.ForEach(static offer => offer.PullBackDates());
        _allOffers.ForEach(static offer => offer.Setup());

        var enabledTypes = Settings.Get<OfferRemoteConfig>().GetEnabledOffers();
        _enabledOffers = _allOffers.FindAll(offer => enabledTypes.Contains(offer.OfferType));
        _enabledOffers.ForEach(static offer => offer.EnableOffer());
        _enabledOffers.ForEach(static offer => offer.Init());
    }

    /// <summary>Time stands still for the offers during a purchase, so that the player gets what was on sale at the request.</summary>
    private void UpdateOffers(bool useServerTime)
    {
        if (PurchaseFlow.IsPurchaseInProgress)
        {
            return;
        }

        foreach (var offer in _enabledOffers)
        {
            if (offer.UseServerTime == useServerTime)
            {
                offer.UpdateOffer();
            }
        }
    }
}
