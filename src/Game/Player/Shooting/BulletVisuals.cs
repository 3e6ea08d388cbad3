using Engine;

namespace Game.Player;

/// <summary>How one kind of bullet looks and sounds.</summary>
public sealed class BulletVisuals
{
    public Model Model = null!;
    public Effect HitEffect = null!;
    public Sound ShotSound = null!;

    /// <summary>Degrees per second around the vertical axis.</summary>
    public float Spin;
}
