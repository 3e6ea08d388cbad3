using Game.Data;

namespace Game.Progression;

public sealed class TalentRemoteConfig : BaseRemoteSO<TalentRemoteData>
{
    public TalentRemoteConfig() => key = "talent_config";
}

public sealed class TalentRemoteData
{
    public bool IsActive = true;

    [ValidRange(1, 1e8)] public float SecondQueueOfferActiveTimeInSeconds = 259_200;
}
