namespace Game.Integration;

/// <summary>The player's level at the end of a session.</summary>
public sealed class MonitoringData : BaseData
{
    public int level;
    public string level_id = "";
}
