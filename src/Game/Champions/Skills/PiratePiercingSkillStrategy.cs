using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Floods the road ahead and sends sharks through the water.</summary>
public sealed class PiratePiercingSkillStrategy : ChampionSkillStrategy
{
    private const float FloodSeconds = 0.2f, FirstShark = 0.05f, SharkInterval = 0.25f;

    public float Width, ProjectileSpeed;
    public int PierceCount, ProjectileCount;

    /// <summary>Its model is one metre square and starts at its origin.</summary>
    public SkillLook Waterline = new();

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

        float drained = cast.Progress(ProjectileCount * SharkInterval + Range / ProjectileSpeed - FloodSeconds, FloodSeconds * 2, Ease.InQuad);
        cast.Props[0].Body.LocalScale = new Vector3(Width * (1 - drained) + 0.01f, 1, Range * cast.Progress(0, FloodSeconds, Ease.Linear) + 0.01f);
        while (cast.TryStep(ProjectileCount, SharkInterval, out int index, FirstShark))
        {
            // The sharks start beside the champion, who has run on since the flood.
            var start = new Vector3(cast.Aim.X + (((index + 1) % 3) - 1) * Width / 4, 0.4f, cast.Position.Z + 1);
            float range = MathF.Max(1, cast.Aim.Z + Range - start.Z);
            cast.Launch(StraightProjectile.Template, Look, start).Init(cast.Damage / (ProjectileCount * PierceCount), range, ProjectileSpeed, PierceCount).Swims = true;
        }

        return drained < 1;
    }
}
