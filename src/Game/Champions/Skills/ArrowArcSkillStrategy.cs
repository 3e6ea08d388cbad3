using System.Numerics;
using Game.Levels;

namespace Game.Champions;

/// <summary>One arrow that arcs onto the first target ahead and follows it.</summary>
public class ArrowArcSkillStrategy : ChampionSkillStrategy
{
    /// <summary>The curve's lift as a share of the range.</summary>
    public float ArcPower = 0.15f;
    public float TravelDistancePerSecond = 60;

    protected float FlightSeconds => Range / TravelDistancePerSecond;

    internal override bool Advance(SkillCast cast)
    {
        cast.Launch(ArcProjectile.Template, Look, cast.Position + ShootingOffset)
            .Init(cast.Damage, FlightSeconds, FindTarget(cast), PointAhead(cast), SkillTargets.Chest, new Vector3(0, Range * ArcPower, 0)).Sticks = true;
        return false;
    }

    protected IHittable? FindTarget(SkillCast cast) => SkillTargets.FindAhead(cast.Position + ShootingOffset + Jitter(), ProbeRadius, Range);
}
