using System.Numerics;

namespace Engine;

/// <summary>Queries between steps. World shapes are recomputed, because colliders may have moved since the last step.</summary>
internal sealed partial class ContactWorld
{
    private readonly List<(float Order, uint Number, Collider Collider)> hits = [];

    public bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first)
    {
        var displacement = direction == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(direction) * distance;
        var moving = Shape.Of(shape);
        float nearest = float.PositiveInfinity;
        first = default;
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers)
                && Shape.Meet(moving, displacement, collider.FindShape(), out float order, out var point) && order < nearest)
            {
                (nearest, first) = (order, new Contact(collider, collider, point));
            }
        }

        return nearest < float.PositiveInfinity;
    }

    public void Overlap(Capsule shape, Layer layers, List<Collider> found)
    {
        var query = Shape.Of(shape);
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers) && Shape.Meet(query, Vector3.Zero, collider.FindShape(), out float order, out _))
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

    /// <summary>Casts a ray from the camera. The highest sprite order wins, then the nearest hit.</summary>
    public Collider? Pick(Camera camera, Vector2 point, Layer layers)
    {
        var from = camera.ToWorld(point, 0);
        var (origin, displacement) = (Shape.Of(Capsule.Sphere(from, 0)), camera.ToWorld(point, camera.Far) - from);
        var best = (Collider: (Collider?)null, SpriteOrder: int.MinValue, Distance: 0f);
        foreach (var collider in colliders)
        {
            if (collider.Layer.Has(layers) && Shape.Meet(origin, displacement, collider.FindShape(), out float distance, out _))
            {
                int spriteOrder = collider.Owner.FindBelow<SpriteView>()?.Order ?? 0;
                if (spriteOrder > best.SpriteOrder || (spriteOrder == best.SpriteOrder && distance < best.Distance))
                {
                    best = (collider, spriteOrder, distance);
                }
            }
        }

        return best.Collider;
    }
}
