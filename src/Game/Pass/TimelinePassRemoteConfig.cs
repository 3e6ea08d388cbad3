using Game.Data;

namespace Game.Pass;

public sealed class TimelinePassRemoteConfig : BaseRemoteSO<TimelinePassRemoteData>
{
    public TimelinePassRemoteConfig() => (key, data) = ("timeline_pass_config", new() { IsActive = true, ActivationEraLevel = 2 });
}

public sealed class TimelinePassRemoteData
{
    public bool IsActive;

    /// <summary>The pass opens after this level of its unlock era.</summary>
    public int ActivationEraLevel;
}
