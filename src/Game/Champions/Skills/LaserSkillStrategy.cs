/*
 * Keeps drones in orbit and deals damage in timed ticks. Advance shows one drone per laser, then
 * moves them each frame while they grow, burn and shrink. The shared state is cast.Target: it is
 * first set when the drones are grown, and Tick replaces it when it is lost. MoveDrone reads it to
 * place the orbit, and falls back to the champion while there is none.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Champions;

/// <summary>Drones circle the first target ahead and burn it with beams. They move on when it dies or falls behind.</summary>
public sealed class LaserSkillStrategy : ChampionSkillStrategy
{
    private const float DroneSpawnDuration = 0.2f, FollowRate = 8;

    /// <summary>Seconds.</summary>
    public float Duration = 1, HitInterval = 0.1f;
    public int LaserCount = 1;
    public float NoTargetHitDistance = 10;

    protected override bool UsesSkillDamageStat => false;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            for (int i = 0; i < LaserCount; i++)
            {
                cast.Show(DynamicLineRenderer.Template, Look, cast.Position + ShootingOffset);
            }
        }

        // Grows over the first 0.2 s and shrinks over the 0.2 s that follow DroneSpawnDuration +
        // Duration, so the cast lasts Duration + 0.4 s.
        float size = cast.Progress(0, DroneSpawnDuration, Ease.OutBack) - cast.Progress(DroneSpawnDuration + Duration, DroneSpawnDuration, Ease.InQuad);
        var end = SkillTargets.PositionOf(cast.Target, cast.Position.WithAddZ(NoTargetHitDistance)) + SkillTargets.Chest;
        for (int i = 0; i < cast.Props.Count; i++)
        {
            MoveDrone(cast, (DynamicLineRenderer)cast.Props[i], i, end, size);
        }

        if (cast.At(DroneSpawnDuration))
        {
            cast.Target = FindTarget(cast);
        }

        // With the defaults, 1 + 0.8 / 0.1 = 9 ticks, from 0.2 s to 1 s, each worth a tenth of the
        // cast's damage.
        int ticks = 1 + (int)((Duration - DroneSpawnDuration) / HitInterval);
        while (cast.TryStep(ticks, HitInterval, out _, DroneSpawnDuration))
        {
            Tick(cast, cast.Damage * HitInterval / Duration);
        }

        return cast.Elapsed < Duration + 2 * DroneSpawnDuration;
    }

    private static bool IsAhead(SkillCast cast, IHittable target) =>
        target.Transform.WorldPosition.Z > cast.Warrior.CrowdController.WorldPosition.Z + ShootingOffset.Z;

    private IHittable? FindTarget(SkillCast cast) =>
        SkillTargets.FindAhead(cast.Position + ShootingOffset.WithAddZ(SkillRaycastOffsetZ), ProbeRadius, Range);

    /// <summary>Burns the target, or uses the tick to look for the next one.</summary>
    private void Tick(SkillCast cast, float damage)
    {
        // The search costs the whole tick: a new target takes its first damage on the next one.
        if (!SkillTargets.IsValid(cast.Target) || !IsAhead(cast, cast.Target))
        {
            cast.Target = FindTarget(cast);
            return;
        }

        var point = cast.Target.Transform.WorldPosition + SkillTargets.Chest;
        Look.PlayHit(point);
        for (int i = 0; i < LaserCount; i++)
        {
            // The beams share the tick's damage, but the first shows the full number and the
            // others none. With 3 lasers and 9 damage, three hits of 3 show a single 9.
            cast.Hit(cast.Target, damage / LaserCount, point.WithAddY(1) + Rng.Shared.InUnitSphere(), i == 0 ? damage : 0);
        }
    }

    private void MoveDrone(SkillCast cast, DynamicLineRenderer drone, int index, Vector3 end, float size)
    {
        // Spaces the drones evenly around the circle; one turn takes about 3.1 s.
        var (sin, cos) = MathF.SinCos(cast.Elapsed * 2 + index * MathF.Tau / LaserCount);
        var goal = SkillTargets.PositionOf(cast.Target, cast.Position).WithAddY(2.6f) + new Vector3(cos * 2.8f, sin * 0.6f, 0);
        // The cap at 1 keeps a slow frame from carrying the drone past its goal.
        drone.WorldPosition = Vector3.Lerp(drone.WorldPosition, goal, MathF.Min(1, Time.Delta * FollowRate));
        drone.LookAt(end);
        drone.Size = size;
        // Must follow the move, because SetLine takes the beam's start from the drone's current
        // position.
        drone.SetLine(end, cast.Progress(DroneSpawnDuration, DroneSpawnDuration, Ease.InOutSine), size * (0.6f + 0.12f * MathF.Sin(cast.Elapsed * 50)));
    }
}
