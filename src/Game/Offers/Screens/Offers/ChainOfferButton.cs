using Game.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 2)]
public sealed class ChainOfferButton() : TimedOfferButton<ChainOffer>("chain_offer");
