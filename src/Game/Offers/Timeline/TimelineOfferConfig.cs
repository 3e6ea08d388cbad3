using Engine;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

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
