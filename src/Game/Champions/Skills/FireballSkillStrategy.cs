/*
 * Plays a wind-up and then hands over to Throw, which subclasses replace to change what comes of
 * it. Advance shows one fireball per caster and then the clones, and Pose moves these props from
 * the cast's clock. At throwAt the fireballs are hidden and Throw gets the place where they met.
 * The cast goes on until the clones have stepped back in.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Raises a fireball over the champion and throws it along the road.</summary>
public class FireballSkillStrategy : ChampionSkillStrategy
{
    /// <summary>Metres.</summary>
    private const float FireBallRiseAmount = 3;
    private const float WindUpSize = 0.6f;
    private const float CloneSeconds = 0.15f, RiseSeconds = 0.2f, ThrowDelay = 0.2f;
    private static readonly Vector3 _fireBallSpawnOffset = new(0, 3, 1);

    /// <summary>Seconds that the fireball flies.</summary>
    public float MovementDuration = 1;

    /// <summary>Metres between the champion and a clone.</summary>
    public float CloneOffset = 1;

    /// <summary>Clones step out beside the champion and each add a fireball to the one that is thrown.</summary>
    protected virtual int CloneCount => 0;

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            // Order matters: fireballs take props 0 to CloneCount and clones the places after
            // them. Pose and the hiding loop rely on these indexes. With two clones, 0 to 2 are
            // fireballs and 3 and 4 are clones.
            for (int i = 0; i <= CloneCount; i++)
            {
                cast.Show(Look, cast.Position + _fireBallSpawnOffset);
            }

            for (int i = 0; i < CloneCount; i++)
            {
                ChampionClone.Show(cast, Look.Color.Fade(0.45f), ChampionWarrior.SkillAnimation);
            }
        }

        float riseAt = CloneCount > 0 ? CloneSeconds : 0;
        // Without clones the throw comes at 0 + 0.2 + 0.2 = 0.4 s; with clones everything shifts
        // by 0.15 s, to 0.55 s.
        float throwAt = riseAt + RiseSeconds + ThrowDelay;
        float merged = cast.Progress(throwAt + CloneSeconds, CloneSeconds, Ease.OutCubic);
        // Runs before the throw, so that Props[0] is already at its place for this frame when
        // Throw reads it.
        Pose(cast, cast.Progress(0, CloneSeconds, Ease.OutCubic) - merged, riseAt);
        if (cast.At(throwAt))
        {
            for (int i = 0; i <= CloneCount; i++)
            {
                cast.Props[i].Hide();
            }

            Throw(cast, cast.Props[0].WorldPosition);
        }

        return merged < 1;
    }

    protected virtual void Throw(SkillCast cast, Vector3 from) =>
        cast.Launch(MagicianFireballProjectile.Template, Look, from).Init(GetDamage(cast.Warrior), Range, MovementDuration);

    /// <param name="spread">From 0 to 1: how far the clones have stepped out.</param>
    private void Pose(SkillCast cast, float spread, float riseAt)
    {
        float rise = cast.Progress(riseAt, RiseSeconds, Ease.OutCubic);
        // Reaches 0 after RiseSeconds + ThrowDelay, which is exactly throwAt, so the side
        // fireballs meet the middle one as it is thrown.
        float apart = 1 - cast.Progress(riseAt, RiseSeconds + ThrowDelay, Ease.InCubic);
        for (int i = 0; i <= CloneCount; i++)
        {
            // The first clone goes to the right and any later one to the left, so more than two
            // would overlap.
            float side = CloneOffset * (i == 0 ? 0 : i == 1 ? 1 : -1);
            cast.Props[i].WorldPosition = cast.Position + _fireBallSpawnOffset + new Vector3(side * apart, FireBallRiseAmount * rise, 0);
            cast.Props[i].Size = WindUpSize * rise;
            if (i > 0)
            {
                var clone = cast.Props[CloneCount + i];
                clone.WorldPosition = cast.Position.WithAddX(side * spread);
                clone.Size = cast.Warrior.LocalScale.X;
            }
        }
    }
}
