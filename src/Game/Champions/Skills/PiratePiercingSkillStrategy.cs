/*
 * Stretches a water prop along the road and launches sharks from its start at fixed intervals.
 * Both use cast.Aim, stored on the first frame, so water and sharks stay in line if the champion
 * moves.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Floods the road ahead and sends sharks through the water.</summary>
public sealed class PiratePiercingSkillStrategy : ChampionSkillStrategy
{
    private const float FloodSeconds = 0.2f, FirstShark = 0.05f, SharkInterval = 0.25f;

    /// <summary>
    /// These have no defaults, and the speed divides Range, so it has to be set above zero.
    /// </summary>
    public float Width, ProjectileSpeed;
    public int PierceCount, ProjectileCount;

    /// <summary>Its model is one metre square and starts at its origin.</summary>
    public SkillLook Waterline = new();

    internal override bool IsUnstoppable => true;

    public override void Prepare(ObjectPoolData pools)
    {
        base.Prepare(pools);
        Waterline.Prepare(pools);
    }

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Show(Waterline, cast.Aim = cast.Position.WithY(0.1f)).View.Tint = Color.White.Fade(0.8f);
        }

        // Draining starts just as the last shark's range runs out. With 4 sharks, Range 20 and
        // speed 10, that is 1 + 2 - 0.2 = 2.8 s, and the last one leaves at 0.8 s and swims for 2
        // s.
        float drained = cast.Progress(ProjectileCount * SharkInterval + Range / ProjectileSpeed - FloodSeconds, FloodSeconds * 2, Ease.InQuad);
        cast.Props[0].Body.LocalScale = new Vector3(Width * (1 - drained) + 0.01f, 1, Range * cast.Progress(0, FloodSeconds, Ease.Linear) + 0.01f);
        while (cast.TryStep(ProjectileCount, SharkInterval, out _, FirstShark))
        {
            cast.Launch(StraightProjectile.Template, Look, cast.Aim + new Vector3(0, 0.3f, 1))
                .Init(cast.Damage / (ProjectileCount * PierceCount), Range, ProjectileSpeed, PierceCount).Swims = true;
        }

        return drained < 1;
    }
}
