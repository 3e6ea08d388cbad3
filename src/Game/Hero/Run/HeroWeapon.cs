using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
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
