using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Slams a weapon into the road ahead; each burst hits everything around it with the burst's whole share.</summary>
public sealed class AoESkillStrategy : ChampionSkillStrategy
{
    private const float FallSeconds = 0.28f, FallHeight = 7, LingerSeconds = 0.7f;

    public float Radius = 3, Delay = 0.1f, RandomOffset = 0.5f;
    public int Count = 1;

    internal override bool Advance(SkillCast cast)
    {
        for (int i = 0; i < Count; i++)
        {
            if (cast.At(i * Delay))
            {
                var target = SkillTargets.FindAhead(cast.Position.WithAddZ(SkillRaycastOffsetZ), Radius, Range - SkillRaycastOffsetZ);
                var scatter = new Vector3(RandomOffset, 0, RandomOffset).CenteredRandomRange();
                cast.Show(Look, SkillTargets.PositionOf(target, PointAhead(cast) + scatter).WithY(0));
            }

            if (i < cast.Props.Count)
            {
                float fall = cast.Progress(i * Delay, FallSeconds, Ease.InQuad);
                var weapon = cast.Props[i];
                (weapon.Body.LocalPosition, weapon.Body.LocalAngles) = (new(0, 2.2f + FallHeight * (1 - fall), 0), new(0, 0, (i % 2 == 0 ? 150 : -150) * fall));
                weapon.Size = 1 - cast.Progress(i * Delay + FallSeconds + LingerSeconds / 2, LingerSeconds / 2, Ease.InBack);
            }
        }

        while (cast.TryStep(Count, Delay, out int burst, FallSeconds) && burst < cast.Props.Count)
        {
            Burst(cast, cast.Props[burst].WorldPosition);
        }

        return cast.Elapsed < (Count - 1) * Delay + FallSeconds + LingerSeconds;
    }

    private void Burst(SkillCast cast, Vector3 center)
    {
        Look.PlayHit(center);
        foreach (var target in SkillTargets.Overlapping(Capsule.Sphere(center, Radius)))
        {
            cast.Hit(target, cast.Damage / Count, target.Transform.WorldPosition.WithAddY(2));
        }
    }
}
