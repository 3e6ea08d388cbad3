/*
 * Binds the offer's remote key to its data: IsActive enables the offer, Version picks the
 * container to sell.
 */
using Game.Data;

namespace Game.Offers;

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
