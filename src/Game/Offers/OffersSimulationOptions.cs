using Game.Debugging;

namespace Game.Offers;

public sealed class OffersSimulationOptions() : VaskOptions("Offers")
{
    public void LogOffers() => OfferManager.Instance.LogOffers();

    public void ActivateAllOffers() => OfferManager.Instance.ActivateAllOffers();
}
