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

/// <summary>The chain of one remote version.</summary>
public sealed class ChainOfferProductsList
{
    public int Version;

    /// <summary>In the order in which they are taken.</summary>
    public List<ChainOfferProduct> Products = [];
}
