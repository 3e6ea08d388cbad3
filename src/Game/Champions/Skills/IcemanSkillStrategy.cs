using Game.Core;

namespace Game.Champions;

/// <summary>A row of ice spikes that plough along the road one after another, from where the champion stood when the cast began.</summary>
public sealed class IcemanSkillStrategy : ChampionSkillStrategy
{
    private const float ShotIntervalInSeconds = 0.2f;

    public int ShotCount = 1;
    public float ShootSpacing = 1, ProjectileSpeed = 25;

    internal override bool IsUnstoppable => true;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Aim = cast.Position + ShootingOffset.WithY(0.25f);
        }

        while (cast.TryStep(ShotCount, ShotIntervalInSeconds, out int index))
        {
            var start = cast.Aim.WithAddX((index - (ShotCount - 1) / 2f) * ShootSpacing);
            cast.Launch(StraightProjectile.Template, Look, start).Init(cast.Damage / ShotCount, Range, ProjectileSpeed).Shatters = true;
        }

        return cast.Elapsed < ShotCount * ShotIntervalInSeconds;
    }
}
