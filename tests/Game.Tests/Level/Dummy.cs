/*
 * A target on the hittable layer that adds up hits and damage and can always be hit, so tests can
 * measure what shots do.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>Something to shoot at that counts.</summary>
internal sealed class Dummy : SceneObject, IHittable
{
    public Dummy(Vector3 size)
    {
        Layer = Layers.Hittable;
        // The box is centred one unit above the object's origin.
        Components = [new BoxCollider { Size = size, Center = new(0, 1, 0) }];
    }

    public int Hits { get; private set; }

    public float Damage { get; private set; }

    public SceneObject Transform => this;

    public void Hit(HitInfo hitInfo) => (Hits, Damage) = (Hits + 1, Damage + hitInfo.Damage);

    public bool IsHittable() => true;
}
