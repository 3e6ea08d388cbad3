namespace Game;

/// <summary>Tunes the season pass from afar.</summary>
public sealed class TimelinePassRemoteConfig : BaseRemoteSO<TimelinePassRemoteData>
{
    public TimelinePassRemoteConfig() => key = "timeline_pass_config";
}

public sealed class TimelinePassRemoteData
{
    public bool IsActive = true;
}
