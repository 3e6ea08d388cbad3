using Game.Core;
using Game.Player;

namespace Game.Offers;

/// <summary>Owns the home screen's offers.</summary>
public sealed class OfferManager : Singleton<OfferManager>
{
    /// <summary>Stat sources for blessings.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    public void Init()
    {
        Object.GetOrAdd<BlessingsOffer>();
        Object.GetOrAdd<EnergyJarOffer>();
    }

    /// <summary>Activates and expires offers after a level.</summary>
    public void RefreshOffers() { }

    /// <summary>Returns the offer of the given type, even if it is inactive.</summary>
    /// <exception cref="NullReferenceException">No such offer exists.</exception>
    public T GetOffer<T>()
        where T : Offer =>
        Object.FindInTree<T>(includeInactive: true) ?? throw new NullReferenceException("Offer is null");
}
