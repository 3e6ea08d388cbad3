/*
 * Picks a target and a fallback point once, then launches missiles at a fixed interval with equal
 * shares of the damage. The missiles keep a reference to this strategy and read their flight time,
 * arc and noise from it. They also call FindTarget themselves when their target is lost, so
 * changes to it affect missiles in flight.
 */
using System.Numerics;
using Game.Levels;

namespace Game.Champions;

/// <summary>A salvo of homing missiles. Without a target it flies ahead harmlessly.</summary>
public sealed class HomingMissileSkillStrategy : ChampionSkillStrategy
{
    public float ArcPower = 0.15f, ArcNoisePower, MissileFireDelay = 0.05f, TravelDistancePerSecond = 40;
    public int MissileCount = 1;

    /// <summary>The launch points, used in turn.</summary>
    public List<Vector3> ShootingOffsets = [ShootingOffset];

    /// <summary>
    /// Flight time does not depend on the distance to the target: a Range of 20 at 40 per second
    /// gives 0.5 s, also for a near target.
    /// </summary>
    public float ProjectileAliveDuration => Range / TravelDistancePerSecond;

    public Vector3 ArcOffset => new(0, Range * ArcPower, 0);

    protected override bool UsesSkillDamageStat => false;

    public IHittable? FindTarget(SkillCast cast) => SkillTargets.FindAhead(cast.Position + ShootingOffset + Jitter(), ProbeRadius, Range);

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Target = FindTarget(cast);
            cast.Aim = PointAhead(cast);
        }

        while (cast.TryStep(MissileCount, MissileFireDelay, out int index))
        {
            cast.Launch(HomingMissileProjectile.Template, Look, cast.Position + ShootingOffsets[index % ShootingOffsets.Count])
                .Init(this, cast.Damage / MissileCount, cast.Target, cast.Aim);
        }

        return cast.Elapsed < MissileCount * MissileFireDelay;
    }
}
