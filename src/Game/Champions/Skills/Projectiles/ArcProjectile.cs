using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Champions;

/// <summary>An arrow or bandage on a curve to a point or a moving target. If the target goes, it flies on to the last known point.</summary>
public sealed class ArcProjectile : ContactProjectile
{
    public static new readonly Template<ArcProjectile> Template = new(static () => new ArcProjectile());

    private Vector3 _start, _middle, _end, _endOffset;
    private IHittable? _target;
    private float _duration;

    /// <summary>True to stay where it lands for a moment.</summary>
    public bool Sticks { get; set; }

    public ArcProjectile Init(float damage, float duration, IHittable? target, Vector3 end, Vector3 endOffset, Vector3 arcOffset, float? shownDamage = null)
    {
        _start = WorldPosition;
        _end = SkillTargets.PositionOf(target, end);
        _endOffset = endOffset;
        _target = target;
        _duration = duration;
        Sticks = false;
        _middle = (_start + _end) / 2 + arcOffset;
        Arm(damage, 1, shownDamage);
        return this;
    }

    protected override void OnSpent()
    {
        IsFlying = false;
        Age = 0;
        if (!Sticks)
        {
            Cast.Release(this);
        }
    }

    protected override void Move()
    {
        if (!IsFlying)
        {
            Linger(Age);
        }
        else if (Age - 2 * Time.Delta >= _duration) // waits at the end until a physics step has seen the whole path
        {
            Disarm();
            OnSpent();
        }
        else
        {
            _end = SkillTargets.PositionOf(_target, _end);
            MoveFacing(VectorUtils.CalculateBezierPoint(_start, _middle, _end + _endOffset, MathF.Min(1, Age / _duration)));
        }
    }
}
