using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Tests.Levels;

/// <summary>A target that counts hits and damage.</summary>
internal sealed class TargetDummy : SceneObject, IHittable
{
    public TargetDummy(Vector3 size)
    {
        Layer = Layers.Hittable;
        Components = [new BoxCollider { Size = size, Center = new(0, 1, 0) }];
    }

    public int Hits { get; private set; }

    public float Damage { get; private set; }

    public void Hit(HitInfo hitInfo)
    {
        Hits++;
        Damage += hitInfo.Damage;
    }

    public bool IsHittable() => true;
}
