namespace Game.Core;

/// <summary>Selects device time or server time.</summary>
public sealed class AppRemoteData
{
    public bool UseServerTime;
    public float ServerTimeSyncIntervalInSeconds = 5;
}
