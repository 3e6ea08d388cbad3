/*
 * Drops Count bursts, Delay seconds apart, each with its own search for a target. Advance runs
 * once per frame: it first triggers the bursts that are due, then animates the weapon that each
 * burst has added to the cast's props. Burst deals the damage to everything within Radius.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Slams a weapon into the road ahead; each burst hits everything around it with the burst's whole share.</summary>
public sealed class AoESkillStrategy : ChampionSkillStrategy
{
    private const float SlamSeconds = 0.12f, LingerSeconds = 0.7f;

    public float Radius = 3, Delay = 0.1f, RandomOffset = 0.5f;
    public int Count = 1;

    internal override bool Advance(SkillCast cast)
    {
        // A loop, so that a long frame can run several bursts that are due.
        while (cast.TryStep(Count, Delay, out _))
        {
            // The search starts 1.5 ahead, so its length is cut by the same amount and still ends
            // at Range.
            var target = SkillTargets.FindAhead(cast.Position.WithAddZ(SkillRaycastOffsetZ), Radius, Range - SkillRaycastOffsetZ);
            var scatter = new Vector3(RandomOffset, 0, RandomOffset).CenteredRandomRange();
            Burst(cast, SkillTargets.PositionOf(target, PointAhead(cast) + scatter).WithY(0));
        }

        for (int i = 0; i < cast.Props.Count; i++)
        {
            var weapon = cast.Props[i];
            float slam = cast.Progress(i * Delay, SlamSeconds, Ease.InQuad);
            // Tilts from 60 to 150 degrees, with every second weapon mirrored.
            weapon.Body.LocalAngles = new Vector3(0, 0, (i % 2 == 0 ? 1 : -1) * (60 + 90 * slam));
            weapon.Size = 1 - cast.Progress(i * Delay + LingerSeconds / 2, LingerSeconds / 2, Ease.InBack);
        }

        // Lasts until the last weapon has shrunk: 3 bursts 0.1 s apart take 0.2 + 0.7 = 0.9 s.
        return cast.Elapsed < (Count - 1) * Delay + LingerSeconds;
    }

    private void Burst(SkillCast cast, Vector3 center)
    {
        cast.Show(Look, center).Body.LocalPosition = new Vector3(0, 2.2f, -1);
        Look.PlayHit(center);
        foreach (var target in SkillTargets.Overlapping(Capsule.Sphere(center, Radius)))
        {
            cast.Hit(target, cast.Damage / Count, target.Transform.WorldPosition.WithAddY(2));
        }
    }
}
