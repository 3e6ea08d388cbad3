using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>A fan of arrows on tilted arcs that meet at one spot.</summary>
public sealed class ArrowBurstSkillStrategy : ArrowArcSkillStrategy
{
    public int ArrowCount = 5;
    public float EndPointRadius = 0.1f;

    /// <summary>The lowest and highest sideways tilt of an arc, in degrees.</summary>
    public Vector2 ArcRange;

    internal override bool Advance(SkillCast cast)
    {
        var aim = SkillTargets.PositionOf(FindTarget(cast), PointAhead(cast));
        for (int i = 0; i < ArrowCount; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rng.Shared.Range(ArcRange.X, ArcRange.Y)));
            var scatter = SkillTargets.Chest + Rng.Shared.InUnitSphere().WithZ(0) * EndPointRadius;
            cast.Launch(ArcProjectile.Template, Look, cast.Position + ShootingOffset)
                .Init(cast.Damage / ArrowCount, FlightSeconds, null, aim, scatter, new Vector3(-sin, cos, 0) * (Range * ArcPower)).Sticks = true;
        }

        return false;
    }
}
