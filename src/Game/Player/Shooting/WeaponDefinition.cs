namespace Game.Player;

/// <summary>A weapon's bullet type and attack animation.</summary>
public sealed class WeaponDefinition
{
    public string WeaponName = "Weapon Prefab";
    public BulletType BulletType;

    /// <summary>The clip whose animation event fires a shot. If empty, the weapon doesn't attack.</summary>
    public string ShootingAnimation = "attack";
}
