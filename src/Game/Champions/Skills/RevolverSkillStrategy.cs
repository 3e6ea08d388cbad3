/*
 * Fires BurstCount bursts, with one sound per burst and one bullet per entry in ShotAngles.
 */
using System.Numerics;
using Game.Levels;

namespace Game.Champions;

/// <summary>Bursts of bullets in a fan.</summary>
public sealed class RevolverSkillStrategy : ChampionSkillStrategy
{
    /// <summary>Degrees to the right, one per bullet of a burst.</summary>
    public List<float> ShotAngles = [0];
    public int BurstCount = 1;
    public float BurstDelay = 0.2f, ProjectileSpeed = 25;

    internal override bool Advance(SkillCast cast)
    {
        while (cast.TryStep(BurstCount, BurstDelay, out _))
        {
            RunSounds.Current.Skill.Play(Sound);
            foreach (float angle in ShotAngles)
            {
                // Damage is split over the bullets of the whole cast: 60 over 2 bursts of 3 gives
                // 10 each. The angle can be set after Init because the bullet reads its forward
                // axis as it moves.
                cast.Launch(StraightProjectile.Template, Look, cast.Position + ShootingOffset)
                    .Init(cast.Damage / (BurstCount * ShotAngles.Count), Range, ProjectileSpeed).LocalAngles = new Vector3(0, angle, 0);
            }
        }

        return cast.Elapsed < BurstCount * BurstDelay;
    }
}
