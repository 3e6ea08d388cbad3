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
using System.Numerics;
using Engine;

namespace Game.Hero;

/// <summary>How items look on the hero, by the item's asset name. Necklaces and rings aren't shown.</summary>
public sealed class HeroLooks
{
    /// <summary>The item set that gives the hero a particle effect and his own damage numbers.</summary>
    public string HeroicSetName = "";
    public Effect HeroicSetParticle = null!;
    public HeroWeapon EmptyHands = new();
    public Dictionary<string, HeroWeapon> Weapons = [];

    /// <summary>Each item's models, by the bone that carries them.</summary>
    public Dictionary<string, Dictionary<string, string>> Clothes = [];

    public static HeroLooks Current => Tables.Get<HeroLooks>("hero/looks");
}
