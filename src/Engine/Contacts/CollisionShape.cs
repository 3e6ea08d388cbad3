using System.Numerics;

namespace Engine;

/// <summary>
/// A collider's world-space geometry: a core (point, segment or box) inflated by a radius.
/// </summary>
internal struct CollisionShape
{
    /// <summary>Shapes closer than this count as touching.</summary>
    private const float Tolerance = 1e-4f;

    public Vector3 Center;

    /// <summary>From the centre to one end of a capsule's segment; zero for spheres.</summary>
    public Vector3 HalfSegment;

    public float Radius;

    /// <summary>For boxes only.</summary>
    public Vector3 HalfExtents;
    public Quaternion Rotation;
    public bool IsBox;

    public static CollisionShape FromCapsule(Capsule capsule) => new()
    {
        Center = (capsule.From + capsule.To) / 2,
        HalfSegment = (capsule.To - capsule.From) / 2,
        Radius = capsule.Radius,
    };

    /// <summary>Half the size of the world-space axis-aligned bounding box.</summary>
    public readonly Vector3 WorldExtents
    {
        get
        {
            if (!IsBox)
            {
                return Vector3.Abs(HalfSegment) + new Vector3(Radius);
            }

            return Vector3.Abs(Vector3.Transform(new(HalfExtents.X, 0, 0), Rotation))
                + Vector3.Abs(Vector3.Transform(new(0, HalfExtents.Y, 0), Rotation))
                + Vector3.Abs(Vector3.Transform(new(0, 0, HalfExtents.Z), Rotation));
        }
    }

    private readonly bool IsPoint => !IsBox && HalfSegment == Vector3.Zero;

    /// <summary>True if the shape hits the other while moving by the displacement, or overlaps it at the start.</summary>
    /// <param name="order">Sort key: the distance travelled to the hit, or the negative penetration depth of an initial overlap.</param>
    /// <param name="point">The contact point, on the other shape.</param>
    public static bool Sweep(in CollisionShape shape, Vector3 displacement, in CollisionShape other, out float order, out Vector3 point)
    {
        float gap = SignedDistance(shape, other, out point);
        order = MathF.Min(gap, 0);
        if (gap <= Tolerance)
        {
            return true;
        }

        // Conservative advancement: stepping by the current gap can never tunnel through the other shape.
        float length = displacement.Length();
        var moving = shape;
        for (int steps = 0; steps < 64; steps++)
        {
            order += gap;
            if (order > length)
            {
                return false;
            }

            moving.Center = shape.Center + displacement * (order / length);
            float next = SignedDistance(moving, other, out point);
            if (next <= Tolerance)
            {
                return true;
            }

            if (next > gap)
            {
                return false; // moving apart
            }

            gap = next;
        }

        return false;
    }

    /// <summary>Signed distance between two shapes; negative if they overlap.</summary>
    private static float SignedDistance(in CollisionShape a, in CollisionShape b, out Vector3 point)
    {
        var onA = a.ClosestTo(b.Center);
        var onB = b.ClosestTo(onA);
        if (!a.IsPoint && !b.IsPoint)
        {
            // Alternate closest-point projections until they converge.
            for (int iteration = 0; iteration < 24; iteration++)
            {
                var next = a.ClosestTo(onB);
                if (Vector3.DistanceSquared(next, onA) < 1e-8f)
                {
                    break;
                }

                onA = next;
                onB = b.ClosestTo(onA);
            }
        }

        var between = onA - onB;
        float distance = between.Length();
        point = distance <= b.Radius ? onA : onB + between * (b.Radius / distance);
        return distance - a.Radius - b.Radius;
    }

    /// <summary>The closest point on the core, ignoring the radius.</summary>
    private readonly Vector3 ClosestTo(Vector3 point)
    {
        if (IsBox)
        {
            var local = Vector3.Transform(point - Center, Quaternion.Conjugate(Rotation));
            return Center + Vector3.Transform(Vector3.Clamp(local, -HalfExtents, HalfExtents), Rotation);
        }

        float length = HalfSegment.LengthSquared();
        return length == 0 ? Center : Center + HalfSegment * Math.Clamp(Vector3.Dot(point - Center, HalfSegment) / length, -1, 1);
    }
}
