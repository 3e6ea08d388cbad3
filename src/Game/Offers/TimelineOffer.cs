/*
 * Sells the product of the player's current timeline, and works out its status from the level
 * progress, the activation points and the list of timelines already bought. Init and UpdateOffer
 * run the same check, which activates or deactivates the offer and reports the update; a purchase
 * records the timeline and completes the offer. LevelData and the product lists count timelines
 * from 0, the activation points and the bought list from 1, hence the + 1 conversions.
 */
using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>Sells one product per listed timeline, from that timeline's activation point until it is bought or left behind.</summary>
public sealed class TimelineOffer : Offer
{
    public override OfferType OfferType => OfferType.Timeline;

    public IAPProduct CurrentTimelineIAPProduct
    {
        get
        {
            var sets = Config.TimelineOfferProductContainers;
            // A version without a container falls back to the first one, so the table needs at
            // least one.
            var products = (sets.Find(static set => set.Version == Remote.TimelineOfferRemoteConfig.data.Version) ?? sets[0]).Products;
            // With timelineIndex 2, the point whose Timeline is 3 applies and products[2] is sold.
            // A timeline without a point gets the last product instead.
            return GetProduct(CurrentPoint == null ? products[^1] : products[LevelData.Current.timelineIndex]);
        }
    }

    protected override BaseOfferData Record => OffersData.Current.TimelineOfferData;

    /// <summary>
    /// The first point stands in where the timeline has none, so UpdateOffer has to test
    /// CurrentPoint itself before it trusts HasReachedEraTimeline.
    /// </summary>
    protected override TimeLineEraLevelConfig ActivationPoint => CurrentPoint ?? Config.TimelineEraLevelConfig[0];

    protected override IAPProduct ProductOnSale => CurrentTimelineIAPProduct;

    private static TimelineOfferConfig Config => TimelineOfferConfig.Current;

    private static List<int> BoughtTimelines => OffersData.Current.TimelineOfferData.boughtProductTimelineLevels;

    /// <summary>Null in a timeline without an offer.</summary>
    private static TimeLineEraLevelConfig? CurrentPoint => Config.TimelineEraLevelConfig.Find(static point => point.Timeline == LevelData.Current.timelineIndex + 1);

    public override PopupType GetPopupType() => PopupType.TimelineOffer;

    public override List<PopupType> GetLevelPopups(int level) => PopupIf(IsPopupLevel(level, Config.PopupMod));

    public override List<PopupType> GetSessionPopups() => PopupIf(true);

    /// <summary>
    /// Timelines past the end reuse the last images: with 3 configs, index 5 becomes 2. An empty
    /// list gives index -1 and throws.
    /// </summary>
    public TimelineOfferImageConfig GetCurrentImageConfig() => Config.ImageConfigs[Math.Min(LevelData.Current.timelineIndex, Config.ImageConfigs.Count - 1)];

    public override void Init() => UpdateOffer();

    public override void UpdateOffer()
    {
        bool isReached = CurrentPoint != null && HasReachedEraTimeline();
        bool isOnSale = isReached && !BoughtTimelines.Contains(LevelData.Current.timelineIndex + 1);
        if (isOnSale && OfferStatus != OfferStatus.Activated)
        {
            ActivateOffer();
        }
        else if (OfferStatus == OfferStatus.Activated ? !isOnSale : OfferStatus == OfferStatus.Completed && CurrentPoint != null && !isReached)
        {
            // Reached by an activated offer that is no longer on sale, or by a completed one when
            // the current timeline has a point that the player hasn't reached yet. In a timeline
            // without a point, a completed offer stays completed.
            DeactivateOffer();
        }

        ReportUpdate();
    }

    protected override void OnIAPPurchaseComplete()
    {
        // Without this entry the next UpdateOffer would find the completed offer still on sale and
        // activate it again.
        BoughtTimelines.Add(LevelData.Current.timelineIndex + 1);
        CompleteOffer();
    }
}

/// <summary>
/// Points are found by their Timeline number, so their order matters only for the first, which is
/// the fallback. Products and images are found by position.
/// </summary>
public sealed class TimelineOfferConfig
{
    /// <summary>One activation point for each timeline that has an offer.</summary>
    public List<TimeLineEraLevelConfig> TimelineEraLevelConfig = [];
    public List<TimelineOfferProductContainer> TimelineOfferProductContainers = [];

    /// <summary>By timeline index.</summary>
    public List<TimelineOfferImageConfig> ImageConfigs = [];
    public int PopupMod = 5;

    public static TimelineOfferConfig Current => Tables.Get<TimelineOfferConfig>("offers/timeline");
}

/// <summary>The timeline products of one remote version.</summary>
public sealed class TimelineOfferProductContainer
{
    public int Version;

    /// <summary>Product ids by timeline index.</summary>
    public List<string> Products = [];
}

public sealed class TimelineOfferImageConfig
{
    public Sprite ButtonImage = null!;
    public Sprite PopupLeftImage = null!;
    public Sprite PopupRightImage = null!;
}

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
