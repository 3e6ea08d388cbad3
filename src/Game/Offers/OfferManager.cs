namespace Game;

/// <summary>The offers of the home screen.</summary>
public sealed class OfferManager : Singleton<OfferManager>
{
    /// <summary>What blessings add.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    public void Init()
    {
        Object.GetOrAdd<BlessingsOffer>();
        Object.GetOrAdd<EnergyJarOffer>();
    }

    /// <summary>A level is over: offers come and go.</summary>
    public void RefreshOffers() { }

    /// <summary>An offer by its class, on or off.</summary>
    /// <exception cref="NullReferenceException">There is none.</exception>
    public T GetOffer<T>()
        where T : Offer =>
        Object.FindBelow<T>(alsoInactive: true) ?? throw new NullReferenceException("Offer is null");
}
