namespace Game.Data;

/// <summary>Selects device time or server time.</summary>
public sealed class AppRemoteData
{
    public bool UseServerTime;
    [ValidRange(1)] public float ServerTimeSyncIntervalInSeconds = 5;
}
