using Game.Core;

namespace Game.Champions;

/// <summary>A row of ice spikes, centred on the champion, that plough along the road one after another.</summary>
public sealed class IcemanSkillStrategy : ChampionSkillStrategy
{
    private const float ShotIntervalInSeconds = 0.2f;

    public int ShotCount = 1;
    public float ShootSpacing = 1, ProjectileSpeed = 25;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Aim = cast.Position + ShootingOffset.WithY(0.25f);
        }

        while (cast.TryStep(ShotCount, ShotIntervalInSeconds, out int index))
        {
            var start = cast.Aim.WithAddX((index - (ShotCount - 1) / 2f) * ShootSpacing).WithZ(cast.Position.Z + ShootingOffset.Z);
            cast.Launch(StraightProjectile.Template, Look, start).Init(cast.Damage / ShotCount, Range, ProjectileSpeed);
        }

        return cast.Elapsed < ShotCount * ShotIntervalInSeconds;
    }
}
