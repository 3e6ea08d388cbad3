/*
 * Launches BurstCount single projectiles from chest height, BurstDelay apart, splitting the cast's
 * damage evenly between them.
 */
using Game.Levels;

namespace Game.Champions;

/// <summary>A rapid series of shots straight ahead.</summary>
public sealed class MafiaSkillStrategy : ChampionSkillStrategy
{
    public int BurstCount = 1;
    public float BurstDelay = 0.2f, ProjectileSpeed = 25;

    internal override bool Advance(SkillCast cast)
    {
        while (cast.TryStep(BurstCount, BurstDelay, out _))
        {
            RunSounds.Current.Skill.Play(Sound);
            // The position is read per shot, not stored at the start of the cast.
            cast.Launch(StraightProjectile.Template, Look, cast.Position + SkillTargets.Chest).Init(cast.Damage / BurstCount, Range, ProjectileSpeed);
        }

        return cast.Elapsed < BurstCount * BurstDelay;
    }
}
