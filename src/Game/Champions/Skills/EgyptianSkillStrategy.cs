using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Bandages that lash onto a target from a point ahead of the champion. Each arm's sections follow one curve, so they look like one strip.</summary>
public sealed class EgyptianSkillStrategy : ArrowArcSkillStrategy
{
    /// <summary>Metres.</summary>
    private const float SearchRadius = 5;

    /// <summary>Seconds.</summary>
    private const float SectionInterval = 0.01f;
    private static readonly Vector3 _start = new(0.25f, 1.25f, 7);

    /// <summary>One per arm: how far its curve swings sideways, as a share of its lift.</summary>
    public List<float> ArcRotationXOffsets = [];
    public int BandageSectionCount = 8;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Aim = cast.Position + _start;
            cast.Target = SkillTargets.FindAhead(cast.Aim + Jitter().WithZ(Rng.Shared.Range(0, 2)), SearchRadius, Range);
        }

        float armDamage = cast.Damage / ArcRotationXOffsets.Count;
        while (cast.TryStep(BandageSectionCount, SectionInterval, out int section))
        {
            foreach (float swing in ArcRotationXOffsets)
            {
                var arc = new Vector3(swing, 1, 0) * (ArcPower * Range);
                cast.Launch(ArcProjectile.Template, Look, cast.Aim)
                    .Init(armDamage / BandageSectionCount, FlightSeconds, cast.Target, (cast.Aim - _start).WithAddZ(Range), SkillTargets.Chest, arc, section == 0 ? armDamage : 0);
            }
        }

        return cast.Elapsed < BandageSectionCount * SectionInterval;
    }
}
