using Engine;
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

public sealed class EnergyJarOfferConfig : OfferSystemConfig
{
    /// <summary>The jar's size.</summary>
    public int CollectCountToComplete;

    /// <summary>The number of levels between a purchase and the next jar.</summary>
    public int CooldownLevel = 30;
    public string ProductId = "";

    public static EnergyJarOfferConfig Current => Tables.Get<EnergyJarOfferConfig>("offers/energy_jar");
}
