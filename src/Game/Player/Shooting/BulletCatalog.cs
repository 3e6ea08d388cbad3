using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>The look and sound of each bullet type.</summary>
[Table]
[WarmUp("player/bullets")]
public sealed class BulletCatalog
{
    /// <summary>All enemies share one look, so hostile bullets are easy to recognize.</summary>
    public BulletVisuals Enemy = null!;
    public Dictionary<BulletType, BulletVisuals> Types = [];

    public static BulletCatalog Current => Tables.Get<BulletCatalog>("player/bullets");

    public BulletVisuals Get(BulletType type)
    {
        if (!Types.TryGetValue(type, out var visuals))
        {
            VaskLogger.Log($"Couldn't find {type} in bullet variants", LogCategoryType.Player);
            Types[type] = visuals = Types[BulletType.Stone];
        }

        return visuals;
    }
}

/// <summary>How one kind of bullet looks and sounds.</summary>
public sealed class BulletVisuals
{
    public Model Model = null!;
    public Effect HitEffect = null!;
    public Sound ShotSound = null!;

    /// <summary>Degrees per second around the vertical axis.</summary>
    public float Spin;
}
