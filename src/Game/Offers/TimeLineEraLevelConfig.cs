namespace Game;

/// <summary>The point from which an offer is made, each part as the player reads it.</summary>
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
