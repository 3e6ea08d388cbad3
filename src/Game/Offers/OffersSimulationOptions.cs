using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Offers;

public sealed class OffersSimulationOptions() : VaskOptions("Offers")
{
    private static BlessingsOffer Blessings => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public void LogOffers() => OfferManager.Instance.LogOffers();

    public void ActivateAllOffers() => OfferManager.Instance.ActivateAllOffers();

    public void ShowBlessingsOffer() => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Blessings);

    public void IncreaseDamageBlessingLevel() => Blessings.ActivateBlessing(Blessings.Config.Blessings[0]);

    public void IncreaseIncomeBlessingLevel() => Blessings.ActivateBlessing(Blessings.Config.Blessings[1]);
}
