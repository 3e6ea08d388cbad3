/*
 * Adds a home button with a countdown caption for the one-plus-one offer.
 */
using Game.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 1)]
public sealed class OnePlusOneButton() : TimedOfferButton<OnePlusOneOffer>("one_plus_one");
