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

/// <summary>The timeline products of one remote version.</summary>
public sealed class TimelineOfferProductContainer
{
    public int Version;

    /// <summary>Product ids by timeline index.</summary>
    public List<string> Products = [];
}
