using Game.Data;

namespace Game.Offers;

public sealed class EnergyCapOfferRemoteConfig : BaseRemoteSO<EnergyCapOfferRemoteData>
{
    public EnergyCapOfferRemoteConfig() => key = "energy_cap_offer_config";
}

public sealed class EnergyCapOfferRemoteData
{
    public bool IsActive;
    public int MaxEnergyCapIncreaseAmount;
    public int InstantEnergyRewardAmount;
    public float EnergyCapActiveTimeInSeconds;
    public TimeLineEraPair ActivationTimelineEraPair = new();
}
