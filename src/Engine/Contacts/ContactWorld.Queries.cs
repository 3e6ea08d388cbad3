/*
 * Answers three spatial questions by walking the whole registered collider list, filtering by
 * shared layer bits and running the exact shape sweep on the rest. The step's sorted proxies are
 * not consulted, since their bounds date from the last step. Sweep and Pick keep the hit with the
 * lowest order, while Overlap collects and sorts its hits.
 */
using System.Numerics;

namespace Engine;

/// <summary>Queries between steps. World shapes are recomputed, because colliders may have moved since the last step.</summary>
internal sealed partial class ContactWorld
{
    /// <summary>
    /// Scratch list for Overlap, empty between calls; reusing it keeps its capacity.
    /// </summary>
    private readonly List<(float Order, uint Number, Collider Collider)> _hits = [];

    public bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first)
    {
        // Normalizing a zero vector would give NaN, so a zero direction tests the shape in place.
        // Otherwise only the direction's heading counts: (0, 0, 2) with distance 5 gives (0, 0,
        // 5).
        var displacement = direction == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(direction) * distance;
        var moving = CollisionShape.FromCapsule(shape);
        float nearest = float.PositiveInfinity;
        first = default;
        foreach (var collider in _colliders)
        {
            // On equal orders the collider earlier in the list wins, and Unregister can change
            // that order.
            if (collider.Layer.Has(layers)
                && CollisionShape.Sweep(moving, displacement, collider.GetWorldShape(), out float order, out var point) && order < nearest)
            {
                nearest = order;
                first = new Contact(collider, collider, point);
            }
        }

        return nearest < float.PositiveInfinity;
    }

    public void Overlap(Capsule shape, Layer layers, List<Collider> found)
    {
        var query = CollisionShape.FromCapsule(shape);
        foreach (var collider in _colliders)
        {
            if (collider.Layer.Has(layers) && CollisionShape.Sweep(query, Vector3.Zero, collider.GetWorldShape(), out float order, out _))
            {
                _hits.Add((order, collider.ActivationId, collider));
            }
        }

        // List.Sort is unstable, so equal orders fall back to the activation number, which puts
        // the earlier registered collider first.
        _hits.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Number.CompareTo(b.Number));
        found.Clear();
        foreach (var hit in _hits)
        {
            found.Add(hit.Collider);
        }

        _hits.Clear();
    }

    /// <summary>Casts a ray from the camera. The nearest hit wins.</summary>
    public Collider? Pick(Camera camera, Vector2 point, Layer layers)
    {
        var from = camera.ToWorld(point, 0);
        // A sphere of radius 0 turns the shape sweep into a ray cast, which ends at the camera's
        // far distance.
        var origin = CollisionShape.FromCapsule(Capsule.Sphere(from, 0));
        var displacement = camera.ToWorld(point, camera.Far) - from;
        var best = (Collider: (Collider?)null, Distance: float.MaxValue);
        foreach (var collider in _colliders)
        {
            if (collider.Layer.Has(layers) && CollisionShape.Sweep(origin, displacement, collider.GetWorldShape(), out float distance, out _) &&
                distance < best.Distance)
            {
                best = (collider, distance);
            }
        }

        return best.Collider;
    }
}
