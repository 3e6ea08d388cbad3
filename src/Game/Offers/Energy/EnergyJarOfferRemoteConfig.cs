using Game.Data;

namespace Game.Offers;

public sealed class EnergyJarOfferRemoteConfig : BaseRemoteSO<EnergyJarOfferRemoteData>
{
    public EnergyJarOfferRemoteConfig() => key = "energy_jar_offer_config";
}

public sealed class EnergyJarOfferRemoteData
{
    public bool IsActive;
}
