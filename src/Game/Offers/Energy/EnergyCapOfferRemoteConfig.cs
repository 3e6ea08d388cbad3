using Game.Data;

namespace Game.Offers;

public sealed class EnergyCapOfferRemoteConfig : BaseRemoteSO<EnergyCapOfferRemoteData>
{
    public EnergyCapOfferRemoteConfig() => key = "energy_cap_offer_config";
}

public sealed class EnergyCapOfferRemoteData
{
    public bool IsActive;

    [ValidRange(0, 10_000)]
    public int MaxEnergyCapIncreaseAmount;

    [ValidRange(0, 10_000)]
    public int InstantEnergyRewardAmount;

    [ValidRange(0, 1e9)]
    public float EnergyCapActiveTimeInSeconds;
    public TimeLineEraPair ActivationTimelineEraPair = new();
}
