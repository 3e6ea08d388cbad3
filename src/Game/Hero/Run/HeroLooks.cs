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
