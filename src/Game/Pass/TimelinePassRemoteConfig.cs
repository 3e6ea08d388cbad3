using Game.Data;

namespace Game.Pass;

public sealed class TimelinePassRemoteConfig : BaseRemoteSO<TimelinePassRemoteData>
{
    public TimelinePassRemoteConfig() => key = "timeline_pass_config";
}

public sealed class TimelinePassRemoteData
{
    public bool IsActive = true;

    /// <summary>The pass opens after this level of its unlock era.</summary>
    public int ActivationEraLevel = 2;
}
