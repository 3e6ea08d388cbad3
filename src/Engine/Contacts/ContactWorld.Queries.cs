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

    /// <summary>What lies on the line from the eye: pictures by their order, else the nearest.</summary>
    public Collider? Pick(Camera camera, Vector2 point, Layer layers)
    {
        var from = camera.ToWorld(point, 0);
        var (eye, way) = (Shape.Of(Capsule.Sphere(from, 0)), camera.ToWorld(point, camera.Far) - from);
        var best = (Collider: (Collider?)null, Picture: int.MinValue, Distance: 0f);
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers) && Shape.Meet(eye, way, collider.FindShape(), out float distance, out _))
            {
                int picture = collider.Owner.FindBelow<SpriteView>()?.Order ?? 0;
                if (picture > best.Picture || (picture == best.Picture && distance < best.Distance))
                {
                    best = (collider, picture, distance);
                }
            }
        }

        return best.Collider;
    }
}
