using Game.Data;

namespace Game.Offers;

public sealed class BlessingsOfferRemoteConfig : BaseRemoteSO<BlessingsOfferRemoteData>
{
    public BlessingsOfferRemoteConfig() => key = "blessings_offer_config";
}

public sealed class BlessingsOfferRemoteData
{
    public bool IsActive;
    public TimeLineEraLevelConfig UnlockTimelineEraLevel = new();

    /// <summary>The number of levels a blessing lasts.</summary>
    [ValidRange(1)]
    public int ConsumeAmount = 5;
    public float CompensationDiamondAmount;
    public bool isAutoBlessingUnlimited;
    public int AutoBlessingDurationMinutes = 43200;
}
