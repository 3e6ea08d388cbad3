/*
 * Drops a projectile on a landing point that is settled before it moves. Drop chooses the target
 * and the end, launches from the end minus the fall, and stores the rest for Move. Move waits out
 * a random delay, slides the projectile down, and deals the hit by reference when the time is up,
 * without any collision test. IsFlying then separates the fall from the lingering of those that
 * stick.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Champions;

/// <summary>An arrow or meteor that drops from the sky. It hits the target that stood under it at the launch.</summary>
public sealed class FallingProjectile : SkillProp
{
    public static new readonly Template<FallingProjectile> Template = new(static () => new FallingProjectile());

    private const float MaxDelay = 0.3f;

    private IHittable? _target;
    private Vector3 _end, _fall;
    private float _damage, _duration, _delay;
    private bool _sticks;

    /// <param name="fall">From the start to the landing point.</param>
    public static void Drop(SkillCast cast, SkillLook look, float damage, Vector3 point, Vector3 fall, float duration, bool sticks)
    {
        var below = SkillTargets.Overlapping(new Capsule(point.WithY(0), point.WithY(-fall.Y), look.Radius));
        // With several targets under the point, one is picked at random and takes the whole
        // damage.
        var target = below.Count > 0 ? below[Rng.Shared.NextInt(below.Count)] : null;
        // Going only 70% of the way to the target keeps some of the scatter between projectiles.
        var end = target == null ? point.WithY(0.3f) : Vector3.Lerp(point, target.Transform.WorldPosition, 0.7f).WithY(SkillTargets.Chest.Y);
        var projectile = cast.Launch(Template, look, end - fall);
        projectile._target = target;
        projectile._end = end;
        projectile._fall = fall;
        projectile._damage = damage;
        projectile._duration = duration;
        projectile._delay = Rng.Shared.Range(0, MaxDelay);
        projectile._sticks = sticks;
        projectile.Size = 0;
        projectile.IsTrailing = false;
        projectile.LookAt(end);
    }

    protected override void Move()
    {
        // Negative during the delay. With a delay of 0.2 and a duration of 0.5, an Age of 0.45
        // gives 0.5.
        float t = (Age - _delay) / _duration;
        if (!IsFlying)
        {
            Linger(Age - _delay - _duration);
            return;
        }

        IsTrailing = t > 0;
        WorldPosition = _end - _fall * (1 - Ease.InSine.Evaluate(Math.Clamp(t, 0, 1)));
        // Zero until the delay is over, then full size after a fifth of the fall.
        Size = Math.Clamp(t * 5, 0, 1);
        if (t >= 1)
        {
            // Cleared before the hit, so that a projectile that sticks goes on to linger and does
            // not hit again.
            IsFlying = false;
            Look.PlayHit(_end);
            Cast.Hit(_target, _damage, _end + Vector3.UnitY);
            if (!_sticks)
            {
                Cast.Release(this);
            }
        }
    }
}
