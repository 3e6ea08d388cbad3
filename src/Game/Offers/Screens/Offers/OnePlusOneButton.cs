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

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 1)]
public sealed class OnePlusOneButton() : TimedOfferButton<OnePlusOneOffer>("one_plus_one");
