/*
 * Steers a fireball by time, while the base class handles contacts. It is released at its first
 * hit, when blocked, or silently when the duration is over.
 */
using System.Numerics;
using Engine;

namespace Game.Champions;

/// <summary>Swoops from above the champion down to the road and along it.</summary>
public sealed class MagicianFireballProjectile : ContactProjectile
{
    public static new readonly Template<MagicianFireballProjectile> Template = new(static () => new MagicianFireballProjectile());

    private const float TargetHeight = 2;

    private Vector3 _start;
    private float _range, _duration;

    public void Init(float damage, float range, float duration)
    {
        _start = WorldPosition;
        _range = range;
        _duration = duration;
        Arm(damage, 1);
    }

    protected override void Move()
    {
        float t = Age / _duration;
        if (t >= 1)
        {
            Cast.Release(this);
            return;
        }

        // OutBack overshoots, so the ball dips below TargetHeight before settling there; InOutSine
        // makes it start and finish its run slowly.
        WorldPosition = new(_start.X, float.Lerp(_start.Y, TargetHeight, Ease.OutBack.Evaluate(t)), _start.Z + _range * Ease.InOutSine.Evaluate(t));
    }
}
