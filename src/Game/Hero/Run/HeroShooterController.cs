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

/// <summary>Gives the hero's bullets their own damage numbers while the heroic set is worn.</summary>
public sealed class HeroShooterController(HeroWarrior hero) : WarriorShooterController(hero)
{
    protected override void ConfigureBullet(Bullet bullet)
    {
        base.ConfigureBullet(bullet);
        if (hero.Outfit.IsHeroicSetActive)
        {
            bullet.EnableHeroicHeroSetDamageNumber();
        }
    }
}
