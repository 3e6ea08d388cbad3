using Game.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 4)]
public sealed class EnergyCapButton() : OfferButton<EnergyCapOffer>("energy_cap");
