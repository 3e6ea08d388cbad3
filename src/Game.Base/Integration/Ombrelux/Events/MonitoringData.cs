namespace Game.Integration;

/// <summary>The player's level at the end of a session.</summary>
public sealed class MonitoringData : SessionRecord
{
    public int level;
    public string level_id = "";
}
