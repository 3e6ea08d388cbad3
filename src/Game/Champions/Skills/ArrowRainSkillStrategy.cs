/*
 * Runs a cast in two phases over many frames. For the first 0.4 s a single arrow rises from the
 * champion and Advance returns true; then one frame picks the spot, shows the ground wave, drops
 * all the arrows and ends the cast.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Champions;

/// <summary>Shoots an arrow into the sky; a rain of arrows comes down around a spot ahead.</summary>
public sealed class ArrowRainSkillStrategy : ChampionSkillStrategy
{
    private const float ArrowRiseAmount = 10, ArrowRiseDuration = 0.2f, ArrowThrowDelay = 0.2f, FallSeconds = 0.3f;

    public int ArrowCount = 10;
    public float ArrowAreaRadius = 5;

    internal override bool Advance(SkillCast cast)
    {
        var start = cast.Position + new Vector3(0, 3, 1);
        // Creates the prop on the first frame; the lines below rely on Props[0] from then on.
        if (cast.At(0))
        {
            cast.Show(Look, start).LocalAngles = new Vector3(-90, 0, 0);
        }

        cast.Props[0].WorldPosition = start.WithAddY(ArrowRiseAmount * cast.Progress(0, ArrowRiseDuration, Ease.OutCubic));
        cast.Props[0].Size = 1.5f * cast.Progress(0, ArrowRiseDuration, Ease.OutExpo);
        if (!cast.At(ArrowRiseDuration + ArrowThrowDelay))
        {
            return true;
        }

        var aim = SkillTargets.PositionOf(SkillTargets.FindAhead(cast.Position.WithAddZ(SkillRaycastOffsetZ), ProbeRadius, Range - SkillRaycastOffsetZ), PointAhead(cast));
        GroundWave.Show(aim, ArrowAreaRadius, Look.Color);
        for (int i = 0; i < ArrowCount; i++)
        {
            // Reads the damage at the moment of the drop, not at the start of the cast, and splits
            // it evenly: 100 over 10 arrows gives 10 each.
            FallingProjectile.Drop(cast, Look, GetDamage(cast.Warrior) / ArrowCount, aim + Rng.Shared.InUnitSphere() * ArrowAreaRadius, new(0, -11, 1), FallSeconds, sticks: true);
        }

        return false;
    }
}
