using System.Numerics;
using Engine;

namespace Game.Champions;

/// <summary>Flies along its forward axis until its range or its hits are used up.</summary>
public sealed class StraightProjectile : ContactProjectile
{
    public static new readonly Template<StraightProjectile> Template = new(static () => new StraightProjectile());

    private float _speed, _aliveDuration;

    /// <summary>True to leap like a fish and dive into the road at the end.</summary>
    public bool Swims { get; set; }

    /// <summary>True to burst at the end, also without a hit.</summary>
    public bool Shatters { get; set; }

    public StraightProjectile Init(float damage, float range, float speed, int pierceCount = 1)
    {
        _speed = speed;
        _aliveDuration = range / speed;
        Swims = Shatters = false;
        Arm(damage, pierceCount);
        return this;
    }

    protected override void Move()
    {
        if (Age >= _aliveDuration)
        {
            if (Shatters)
            {
                Look.PlayHit(WorldPosition);
            }

            Cast.Release(this);
            return;
        }

        WorldPosition += Forward * (_speed * Time.Delta);
        if (Swims)
        {
            var (sin, cos) = MathF.SinCos(Age * 9);
            float dive = MathF.Max(0, Age / _aliveDuration - 0.8f) * 15;
            Body.LocalPosition = new Vector3(0, 0.3f + 0.5f * sin - dive, 0);
            Body.LocalAngles = new Vector3(-22 * cos, 0, 0);
        }
    }
}
