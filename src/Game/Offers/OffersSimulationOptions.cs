/*
 * Debug actions for the offers, passed on to the popup controller, OfferManager or the blessings
 * offer.
 */
using Game.Data;
using Game.Debugging;
using Game.Ui;

namespace Game.Offers;

public sealed class OffersSimulationOptions() : VaskOptions("Offers")
{
    private static BlessingsOffer Blessings => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public void ShowBlessingsOffer() => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Blessings);

    /// <summary>
    /// Relies on table order: entry 0 must be the damage blessing and entry 1 the income one.
    /// </summary>
    public void IncreaseDamageBlessingLevel() => Blessings.ActivateBlessing(Blessings.Config.Blessings[0]);

    public void IncreaseIncomeBlessingLevel() => Blessings.ActivateBlessing(Blessings.Config.Blessings[1]);

    public void LogOffers() => OfferManager.Instance.LogOffers();

    /// <summary>
    /// Bypasses the status and activation point checks of TryStart; disabled offers are left out.
    /// </summary>
    public void ActivateAllOffers() => OfferManager.Instance.ActivateAllOffers();
}
