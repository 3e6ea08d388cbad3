namespace Game.Player;

/// <summary>Selects a bullet's model.</summary>
public enum BulletType
{
    Stone = 0,
    Arrow = 1,
    Spear = 2,
    Bullet = 3,
    CannonBall = 4,
    Magic = 5,
    Laser = 6,
    Shuriken = 7,
    Bone = 8,
    Axe = 9,
    HeroWindBlade = 20,
    HeroHammer = 21,
    HeroFireArrow = 22,
    HeroLightSword = 23,
    PetOrb = 50,
    ChampionFireBall = 100,
    ChampionIceSword = 101,
}
