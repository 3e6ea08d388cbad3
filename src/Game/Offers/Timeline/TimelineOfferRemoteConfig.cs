/*
 * Ties the data class below to the key "timeline_offer_config"; TimelineOffer reads its Version to
 * choose a product list.
 */
using Game.Data;

namespace Game.Offers;

public sealed class TimelineOfferRemoteConfig : BaseRemoteSO<TimelineOfferRemoteData>
{
    public TimelineOfferRemoteConfig() => key = "timeline_offer_config";
}

public sealed class TimelineOfferRemoteData
{
    public bool IsActive;

    /// <summary>Selects the product list to sell.</summary>
    public int Version;
}
