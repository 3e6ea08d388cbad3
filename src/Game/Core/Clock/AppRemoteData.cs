namespace Game;

/// <summary>Which clock the game goes by.</summary>
public sealed class AppRemoteData
{
    public bool UseServerTime;
    public float ServerTimeSyncIntervalInSeconds = 5;
}
