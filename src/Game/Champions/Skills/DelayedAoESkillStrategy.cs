/*
 * Runs a delayed strike as one timeline that Advance replays from the cast's clock. The first
 * frame fixes cast.Aim and shows the marker, a thin beam swells until HitDelay, then the hit lands
 * once and the beam fades. Later frames read the stored aim, so the spot stays put even if the
 * champion or the target moves.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Marks a spot, then strikes it from the sky. The targets there share the damage.</summary>
public sealed class DelayedAoESkillStrategy : ChampionSkillStrategy
{
    private const float OverFloorHeight = 0.15f, SkyHeight = 30, BeamSeconds = 0.4f;

    public float Radius = 3, HitDelay;
    public bool CenterRoad;

    protected override bool UsesSkillDamageStat => false;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            // The start moves by SkillRaycastOffsetZ and the length shrinks by the same amount, so
            // the far end of the search stays at Range.
            var origin = (CenterRoad ? cast.Position.WithX(0) : cast.Position).WithAddZ(SkillRaycastOffsetZ);
            var point = SkillTargets.PositionOf(SkillTargets.FindAhead(origin, Radius, Range - SkillRaycastOffsetZ), PointAhead(cast));
            cast.Aim = new Vector3(CenterRoad ? 0 : point.X, OverFloorHeight, point.Z);
            cast.Show(DynamicLineRenderer.Template, Look, cast.Aim);
        }

        var marker = (DynamicLineRenderer)cast.Props[0];
        float fade = cast.Progress(HitDelay, BeamSeconds, Ease.InQuad);
        marker.Size = Radius * (1.5f - 0.5f * cast.Progress(0, 0.35f, Ease.OutBack)) * (1 - fade);
        // A HitDelay of 0 takes the second branch at once, so the division by it is not reached.
        marker.SetLine(cast.Aim.WithY(SkyHeight), 1, cast.Elapsed < HitDelay ? 0.1f + 0.3f * cast.Elapsed / HitDelay : Radius * 0.8f * (1 - fade));
        if (cast.At(HitDelay))
        {
            Look.PlayHit(cast.Aim);
            var targets = SkillTargets.Overlapping(Capsule.Sphere(cast.Aim, Radius));
            foreach (var target in targets)
            {
                // 100 damage on 4 targets gives 25 each; with no targets the loop body, and so the
                // division, does not run.
                cast.Hit(target, cast.Damage / targets.Count, target.Transform.WorldPosition.WithAddY(2));
            }
        }

        return fade < 1;
    }
}
