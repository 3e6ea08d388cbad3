/*
 * Flies by formula and not by collision: the position is a blend from start to end plus an arc and
 * a wobble, and the hit comes when _timer reaches the strategy's flight time. Init must run after
 * the launch has placed the missile, as it takes the start from there. When the target is lost,
 * Move asks the strategy for another and restarts _timer, while Age runs on for size and wobble.
 */
using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Champions;

/// <summary>Wobbles through everything to its target and hits on arrival. If the target dies, it starts over towards a new one.</summary>
public sealed class HomingMissileProjectile : SkillProp
{
    public static new readonly Template<HomingMissileProjectile> Template = new(static () => new HomingMissileProjectile());

    private HomingMissileSkillStrategy _strategy = null!;
    private IHittable? _target;
    private Vector3 _start, _end, _endOffset, _arcOffset;
    private float _damage, _seed, _timer;

    public void Init(HomingMissileSkillStrategy strategy, float damage, IHittable? target, Vector3 end)
    {
        _strategy = strategy;
        _damage = damage;
        _target = target;
        _start = WorldPosition;
        _end = end;
        _timer = 0;
        _endOffset = SkillTargets.Chest + Rng.Shared.InUnitSphere() / 2;
        _arcOffset = strategy.ArcOffset;
        // A random phase, so that missiles of one salvo do not wobble in step.
        _seed = Rng.Shared.Range(0, 100);
    }

    protected override void Move()
    {
        if (_timer >= _strategy.ProjectileAliveDuration)
        {
            Look.PlayHit(WorldPosition);
            Cast.Hit(_target, _damage, WorldPosition + Vector3.UnitY);
            Cast.Release(this);
            return;
        }

        // A missile launched without a target does not search. One that lost its target and finds
        // no other flies on to the last _end and searches again next frame.
        if (_target != null && !SkillTargets.IsValid(_target) && _strategy.FindTarget(Cast) is { } next)
        {
            float side = Rng.Shared.NextInt(2) * 2 - 1;
            _target = next;
            _timer = 0;
            _start = WorldPosition;
            // Swings a quarter of the old lift to one side and half of it up: a lift of 3 becomes
            // 0.75 sideways and 1.5 up. A further change of target halves it again.
            _arcOffset = new Vector3(side / 4, 0.5f, 0) * _arcOffset.Y;
        }

        _timer += Time.Delta;
        float t = MathF.Min(1, _timer / _strategy.ProjectileAliveDuration);
        _end = SkillTargets.PositionOf(_target, _end);
        Size = MathF.Min(1, 0.5f + Age * 2.5f);
        // The sine is 0 at both ends, so the arc bends the path without moving its start or end.
        MoveFacing(Vector3.Lerp(_start, _end + _endOffset, t) + _arcOffset * MathF.Sin(MathF.PI * t) + GetWobble(t));
    }

    /// <summary>Zero at both ends of the flight; swings to both sides but only upwards.</summary>
    private Vector3 GetWobble(float t)
    {
        float phase = Age * 6 + _seed;
        return new Vector3(1.6f * MathF.Sin(phase), 0.5f + 0.5f * MathF.Sin(phase * 1.7f), 0) * (4 * t * (1 - t) * _strategy.ArcNoisePower);
    }
}
