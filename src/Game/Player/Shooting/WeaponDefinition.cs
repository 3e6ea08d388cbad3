namespace Game;

/// <summary>What a warrior fights with.</summary>
public sealed class WeaponDefinition
{
    public string WeaponName = "Weapon Prefab";
    public BulletType BulletType;

    /// <summary>The clip whose event lets a shot go. Without one nobody attacks with it.</summary>
    public string ShootingAnimation = "attack";
}
