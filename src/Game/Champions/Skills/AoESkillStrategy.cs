using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Slams a weapon into the road ahead; each burst hits everything around it with the burst's whole share.</summary>
public sealed class AoESkillStrategy : ChampionSkillStrategy
{
    private const float FallSeconds = 0.36f, ThrowHeight = 4, LingerSeconds = 0.7f;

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
                Pose(cast, cast.Props[i], i * Delay, side: i % 2 == 0 ? 1 : -1);
            }
        }

        while (cast.TryStep(Count, Delay, out int burst, FallSeconds) && burst < cast.Props.Count)
        {
            Burst(cast, cast.Props[burst].WorldPosition);
        }

        return cast.Elapsed < (Count - 1) * Delay + FallSeconds + LingerSeconds;
    }

    /// <summary>The weapon leaves the champion small, grows on its arc and lands head first.</summary>
    private static void Pose(SkillCast cast, SkillProp weapon, float thrownAt, int side)
    {
        float flight = cast.Progress(thrownAt, FallSeconds, Ease.Linear);
        var arc = new Vector3(side * 1.5f, ThrowHeight, 0) * MathF.Sin(MathF.PI * flight);
        weapon.Body.LocalPosition = (cast.Position - weapon.WorldPosition).WithY(0) * (1 - flight) + arc + new Vector3(side * 0.8f, 2.2f, -1);
        weapon.Body.LocalAngles = new Vector3(0, 0, side * 150 * flight);
        weapon.Size = float.Lerp(0.4f, 1, flight) - cast.Progress(thrownAt + FallSeconds + LingerSeconds / 2, LingerSeconds / 2, Ease.InBack);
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
