using Game.Player;

namespace Game.Hero;

/// <summary>Gives the hero's bullets their own damage numbers while the heroic set is worn.</summary>
public sealed class HeroShooterController(HeroWarrior hero) : WarriorShooterController(hero)
{
    protected override void ConfigureBullet(Bullet bullet)
    {
        base.ConfigureBullet(bullet);
        if (hero.VisualsController.IsHeroicSetActive)
        {
            bullet.EnableHeroicHeroSetDamageNumber();
        }
    }
}
