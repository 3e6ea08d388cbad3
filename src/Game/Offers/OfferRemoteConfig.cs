/*
 * Gathers the remote settings of the offers and turns their switches into the list of offers to
 * run. Init passes the call on to each part. OfferManager reads the list during its own Init, so a
 * switch that changes afterwards doesn't alter the enabled offers until that runs again.
 */
using Engine;

namespace Game.Offers;

[Table]
public sealed class OfferRemoteConfig
{
    public TimelineOfferRemoteConfig TimelineOfferRemoteConfig = new();
    public EnergyJarOfferRemoteConfig EnergyJarOfferRemoteConfig = new();
    public OnePlusOneOfferRemoteConfig OnePlusOneOfferRemoteConfig = new();
    public ChainOfferRemoteConfig ChainOfferRemoteConfig = new();
    public BlessingsOfferRemoteConfig BlessingsOfferRemoteConfig = new();
    public EnergyCapOfferRemoteConfig EnergyCapOfferRemoteConfig = new();

    public void Init()
    {
        TimelineOfferRemoteConfig.Init();
        EnergyJarOfferRemoteConfig.Init();
        OnePlusOneOfferRemoteConfig.Init();
        ChainOfferRemoteConfig.Init();
        BlessingsOfferRemoteConfig.Init();
        EnergyCapOfferRemoteConfig.Init();
    }

    /// <summary>
    /// A new offer needs a row here; without it, OfferManager still creates the offer but leaves it
    /// disabled.
    /// </summary>
    public List<OfferType> GetEnabledOffers()
    {
        (OfferType Type, bool IsActive)[] offers =
        [
            (OfferType.Chain, ChainOfferRemoteConfig.data.IsActive),
            (OfferType.Timeline, TimelineOfferRemoteConfig.data.IsActive),
            (OfferType.EnergyJar, EnergyJarOfferRemoteConfig.data.IsActive),
            (OfferType.OnePlusOne, OnePlusOneOfferRemoteConfig.data.IsActive),
            (OfferType.Blessing, BlessingsOfferRemoteConfig.data.IsActive),
            (OfferType.EnergyCap, EnergyCapOfferRemoteConfig.data.IsActive),
        ];
        // Row order doesn't matter, because OfferManager only tests membership.
        return [.. offers.Where(static offer => offer.IsActive).Select(static offer => offer.Type)];
    }
}
