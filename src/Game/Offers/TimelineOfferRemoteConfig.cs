namespace Game;

public sealed class TimelineOfferRemoteConfig : BaseRemoteSO<TimelineOfferRemoteData>
{
    public TimelineOfferRemoteConfig() => key = "timeline_offer_config";
}

public sealed class TimelineOfferRemoteData
{
    public bool IsActive;

    /// <summary>Which of the prepared lists of products is sold.</summary>
    public int Version;
}
