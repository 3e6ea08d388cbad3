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

public sealed class HeroWeapon
{
    /// <summary>The hero model whose idle and attack clips suit the weapon.</summary>
    public string Body = "";
    public WeaponDefinition Definition = new();
}
