using Engine;

namespace Game.Offers;

public sealed class EnergyJarOfferConfig : OfferSystemConfig
{
    /// <summary>The jar's size.</summary>
    public int CollectCountToComplete;

    /// <summary>The number of levels between a purchase and the next jar.</summary>
    public int CooldownLevel = 30;
    public string ProductId = "";

    public static EnergyJarOfferConfig Current => Tables.Get<EnergyJarOfferConfig>("offers/energy_jar");
}
