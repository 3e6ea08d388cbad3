using Game.Data;

namespace Game.Offers;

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
