using System.Numerics;

namespace Engine;

/// <summary>What games ask between the steps. Colliders are measured anew, since they may have moved.</summary>
internal sealed partial class ContactWorld
{
    private readonly List<(float Order, uint Number, Collider Collider)> hits = [];

    public bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first)
    {
        var way = direction == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(direction) * distance;
        var moving = Shape.Of(shape);
        float nearest = float.PositiveInfinity;
        first = default;
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers)
                && Shape.Meet(moving, way, collider.FindShape(), out float order, out var point) && order < nearest)
            {
                (nearest, first) = (order, new Contact(collider, collider, point));
            }
        }

        return nearest < float.PositiveInfinity;
    }

    public void Overlap(Capsule shape, Layer layers, List<Collider> found)
    {
        var standing = Shape.Of(shape);
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers) && Shape.Meet(standing, Vector3.Zero, collider.FindShape(), out float order, out _))
            {
                hits.Add((order, collider.Number, collider));
            }
        }

        hits.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Number.CompareTo(b.Number));
        found.Clear();
        foreach (var hit in hits)
        {
            found.Add(hit.Collider);
        }

        hits.Clear();
    }

    public Collider? Pick(Camera camera, Vector2 point, Layer layers)
    {
        var (from, to) = (camera.ToWorld(point, 0), camera.ToWorld(point, camera.Far));
        return Sweep(Capsule.Sphere(from, 0), to - from, Vector3.Distance(from, to), layers, out var first) ? first.Other : null;
    }
}
