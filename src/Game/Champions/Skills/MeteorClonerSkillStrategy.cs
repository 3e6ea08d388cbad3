/*
 * Reuses the fireball wind-up with three casters and replaces the throw with meteors that share
 * the damage.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>The champion and two clones call a shower of meteors onto a spot ahead.</summary>
public sealed class MeteorClonerSkillStrategy : FireballSkillStrategy
{
    private const float FallSeconds = 0.5f;

    public int MeteorCount = 10;
    public float MeteorAreaRadius = 5;

    protected override int CloneCount => 2;

    protected override void Throw(SkillCast cast, Vector3 from)
    {
        var target = SkillTargets.FindAhead(cast.Position.WithAddZ(SkillRaycastOffsetZ), MeteorAreaRadius, Range - SkillRaycastOffsetZ);
        var aim = SkillTargets.PositionOf(target, PointAhead(cast));
        // The merged fireball bursts where it hangs instead of flying off.
        Look.HitEffect?.Take(from);
        for (int i = 0; i < MeteorCount; i++)
        {
            // Meteors start 8 m above and 5 m short of their landing points. They are created
            // together; Drop staggers them with random delays.
            FallingProjectile.Drop(cast, Look, GetDamage(cast.Warrior) / MeteorCount, aim + Rng.Shared.InUnitSphere() * MeteorAreaRadius, new(0, -8, 5), FallSeconds, sticks: false);
        }
    }
}
