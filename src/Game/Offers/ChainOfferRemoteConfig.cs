namespace Game;

public sealed class ChainOfferRemoteConfig : BaseRemoteSO<ChainOfferRemoteData>
{
    public ChainOfferRemoteConfig() => key = "chain_offer_config";
}

public sealed class ChainOfferRemoteData
{
    public bool IsActive;

    /// <summary>Which of the prepared lists of products is sold.</summary>
    public int Version;
}
