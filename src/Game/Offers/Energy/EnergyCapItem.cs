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

/// <summary>Raises the energy cap for a while.</summary>
public sealed class EnergyCapItem : IAPProductItem
{
    public override bool CanGrant => EnergyManager.Instance.EnergyController.IsEnergySystemEnabled() && !OfferManager.Instance.GetOffer<EnergyCapOffer>().IsEnergyCapPurchased();

    public override string Caption => $"Cap +{EnergyCapOffer.Settings.MaxEnergyCapIncreaseAmount}";

    public override void Purchase() => OfferManager.Instance.GetOffer<EnergyCapOffer>().ActivateEnergyCapIncrease();
}
