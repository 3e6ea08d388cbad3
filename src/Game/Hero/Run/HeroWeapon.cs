using Game.Player;

namespace Game.Hero;

public sealed class HeroWeapon
{
    /// <summary>The hero model whose idle and attack clips suit the weapon.</summary>
    public string Body = "";
    public WeaponDefinition Definition = new();
}
