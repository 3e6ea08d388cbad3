using System.Numerics;

namespace Engine;

/// <summary>
/// Where a collider is in the world: a core (a point, a stick or a box) with a skin of some thickness around it.
/// </summary>
internal struct Shape
{
    /// <summary>Skins that are so close touch.</summary>
    private const float Tolerance = 1e-4f;

    public Vector3 Center;

    /// <summary>From the centre to one end of the stick; 0 for points.</summary>
    public Vector3 Arm;

    public float Radius;

    /// <summary>Half the sizes of the box, and how it is turned.</summary>
    public Vector3 Half;
    public Quaternion Rotation;
    public bool IsBox;

    public static Shape Of(Capsule capsule) => new()
    {
        Center = (capsule.From + capsule.To) / 2, Arm = (capsule.To - capsule.From) / 2, Radius = capsule.Radius,
    };

    /// <summary>How far it reaches from its centre along each axis of the world.</summary>
    public readonly Vector3 Reach
    {
        get
        {
            if (!IsBox)
            {
                return Vector3.Abs(Arm) + new Vector3(Radius);
            }

            return Vector3.Abs(Vector3.Transform(new(Half.X, 0, 0), Rotation))
                + Vector3.Abs(Vector3.Transform(new(0, Half.Y, 0), Rotation))
                + Vector3.Abs(Vector3.Transform(new(0, 0, Half.Z), Rotation));
        }
    }

    private readonly bool IsPoint => !IsBox && Arm == Vector3.Zero;

    /// <summary>Whether a shape touches another on its way, or at its start.</summary>
    /// <param name="order">The less, the sooner: how far it went, or below 0 how deep they are in one another at the start.</param>
    /// <param name="point">Where they touch, on the other.</param>
    public static bool Meet(in Shape shape, Vector3 way, in Shape other, out float order, out Vector3 point)
    {
        float gap = Gap(shape, other, out point);
        order = MathF.Min(gap, 0);
        if (gap <= Tolerance)
        {
            return true;
        }

        // Go on by the width of the gap again and again: that never jumps over the other.
        float length = way.Length();
        var moving = shape;
        for (int steps = 0; steps < 64; steps++)
        {
            order += gap;
            if (order > length)
            {
                return false;
            }

            moving.Center = shape.Center + way * (order / length);
            float next = Gap(moving, other, out point);
            if (next <= Tolerance)
            {
                return true;
            }

            if (next > gap)
            {
                return false; // past it
            }

            gap = next;
        }

        return false;
    }

    /// <summary>How far two shapes are apart; below 0 they overlap.</summary>
    private static float Gap(in Shape a, in Shape b, out Vector3 point)
    {
        var onA = a.ClosestTo(b.Center);
        var onB = b.ClosestTo(onA);
        if (!a.IsPoint && !b.IsPoint)
        {
            // Look from one to the other until neither finds anything closer.
            for (int looks = 0; looks < 24; looks++)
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

    /// <summary>The point of the core that is closest to another point.</summary>
    private readonly Vector3 ClosestTo(Vector3 point)
    {
        if (IsBox)
        {
            var local = Vector3.Transform(point - Center, Quaternion.Conjugate(Rotation));
            return Center + Vector3.Transform(Vector3.Clamp(local, -Half, Half), Rotation);
        }

        float length = Arm.LengthSquared();
        return length == 0 ? Center : Center + Arm * Math.Clamp(Vector3.Dot(point - Center, Arm) / length, -1, 1);
    }
}
