namespace Game;

/// <summary>Where the player was when he looked away.</summary>
public sealed class MonitoringData : BaseData
{
    public int level;
    public string level_id = "";
}
