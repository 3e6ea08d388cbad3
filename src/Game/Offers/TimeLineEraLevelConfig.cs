namespace Game.Offers;

/// <summary>The progress at which an offer unlocks. All parts are 1-based, as displayed.</summary>
public sealed class TimeLineEraLevelConfig
{
    public int Timeline;
    public int Era;
    public int Level;

    public TimeLineEraLevelConfig()
    {
    }

    public TimeLineEraLevelConfig(int timeline, int era, int level) => (Timeline, Era, Level) = (timeline, era, level);
}
