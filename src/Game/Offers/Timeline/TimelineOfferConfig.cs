using Engine;

namespace Game.Offers;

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
