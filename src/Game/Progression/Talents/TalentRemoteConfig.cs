/*
 * Sets the defaults of the talent feature: switched on, with an offer time of 259,200 seconds, or
 * three days.
 */
using Game.Data;

namespace Game.Progression;

public sealed class TalentRemoteConfig : BaseRemoteSO<TalentRemoteData>
{
    public TalentRemoteConfig() => (key, data) = ("talent_config", new() { IsActive = true, SecondQueueOfferActiveTimeInSeconds = 259_200 });
}

public sealed class TalentRemoteData
{
    public bool IsActive;

    [ValidRange(1, 1e8)] public float SecondQueueOfferActiveTimeInSeconds;
}
