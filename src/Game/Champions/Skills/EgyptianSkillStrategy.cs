using System.Numerics;

namespace Game.Champions;

/// <summary>Bandages that lash onto a target. Each arm's sections follow one another along one curve, so they look like one strip.</summary>
public sealed class EgyptianSkillStrategy : ArrowArcSkillStrategy
{
    /// <summary>One per arm: how far its curve swings sideways, as a share of its lift.</summary>
    public List<float> ArcRotationXOffsets = [];
    public int BandageSectionCount = 8;
    public float SectionInterval = 0.01f;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Target = FindTarget(cast);
            cast.Aim = PointAhead(cast);
        }

        float armDamage = cast.Damage / ArcRotationXOffsets.Count;
        while (cast.TryStep(BandageSectionCount, SectionInterval, out int section))
        {
            foreach (float swing in ArcRotationXOffsets)
            {
                var arc = new Vector3(swing, 1, 0) * (ArcPower * Range);
                cast.Launch(ArcProjectile.Template, Look, cast.Position + ShootingOffset)
                    .Init(armDamage / BandageSectionCount, FlightSeconds, cast.Target, cast.Aim, SkillTargets.Chest, arc, section == 0 ? armDamage : 0);
            }
        }

        return cast.Elapsed < BandageSectionCount * SectionInterval;
    }
}
