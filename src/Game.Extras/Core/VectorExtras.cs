/*
 * Calculates launch velocities, random directions, nearest points on lines and rotations about a
 * pivot, and makes copies of vectors with single components changed. Results depend only on the
 * arguments, apart from the random draws. The line projection shifts its origin and uses the axis
 * projection; the Euler rotation converts its angles and uses the quaternion one.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="VectorUtils"/>.</summary>
public static class VectorExtras
{
    private const float Gravity = 9.81f;

    extension(VectorUtils)
    {
        /// <summary>Returns the launch velocity that hits the target at the given elevation angle, or zero if it is unreachable.</summary>
        public static Vector3 CalculateShootPhysics(Vector3 objectPosition, Vector3 targetPosition, float initAngle)
        {
            // An angle of exactly 0 is treated as an argument that was not given.
            if (initAngle == 0)
            {
                Log.Write("Missing parameter!");
                return Vector3.Zero;
            }

            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(initAngle));
            var planar = (targetPosition - objectPosition).WithY(0);
            float distance = planar.Length();
            // How far the straight line along the launch angle passes above the target, which is
            // the height gravity must take away during the flight.
            float drop = objectPosition.Y - targetPosition.Y + distance * sin / cos;
            // The root is the horizontal speed, and dividing by the cosine gives the full speed.
            // For a target 10 away at equal height and 45 degrees, drop is 10, the root about 7.0
            // and the speed about 9.9.
            float speed = MathF.Sqrt(distance * distance * Gravity * 0.5f / drop) / cos;
            // A target above the launch line makes drop negative and the root NaN; one exactly on
            // the line divides by zero. Both end here.
            if (!float.IsFinite(speed))
            {
                Log.Write($"{targetPosition} can't be reached from {objectPosition} at {initAngle} degrees.");
                return Vector3.Zero;
            }

            // A target straight above or below has no horizontal direction, and dividing by 0
            // would give NaN. The speed is 0 in that case, so the substitute doesn't affect the
            // result.
            var forward = distance > 0 ? planar / distance : Vector3.UnitZ;
            return forward * (speed * cos) + Vector3.UnitY * (speed * sin);
        }

        // Three independent Euler angles in degrees.
        public static Vector3 GetRandomRotation() =>
            new(Rng.Shared.Range(0, 360), Rng.Shared.Range(0, 360), Rng.Shared.Range(0, 360));

        /// <summary>Returns a random point on the unit sphere within the given angles.</summary>
        /// <param name="thetaRange">Azimuth around the up axis, in radians.</param>
        /// <param name="phiRange">Polar angle from the up axis, in radians.</param>
        public static Vector3 GetRandomPointOnUnitSphereCap(Vector2 thetaRange, Vector2 phiRange)
        {
            var (sinTheta, cosTheta) = MathF.SinCos(thetaRange.RandomBetween());
            var (sinPhi, cosPhi) = MathF.SinCos(phiRange.RandomBetween());
            // Y is up: a polar angle of 0 gives (0, 1, 0), and a quarter turn with azimuth 0 gives
            // (1, 0, 0).
            return new(cosTheta * sinPhi, cosPhi, sinTheta * sinPhi);
        }
    }

    public static Vector2 WithX(this Vector2 vector, float x) => vector with { X = x };

    public static Vector2 WithY(this Vector2 vector, float y) => vector with { Y = y };

    public static Vector3 WithZ(this Vector2 vector, float z) => new(vector, z);

    public static Vector2 WithAddX(this Vector2 vector, float x) => vector with { X = vector.X + x };

    public static Vector2 WithAddY(this Vector2 vector, float y) => vector with { Y = vector.Y + y };

    public static bool IsNaNOrInfinity(this Vector3 vector) => !float.IsFinite(vector.X) || !float.IsFinite(vector.Y) || !float.IsFinite(vector.Z);

    /// <summary>The nearest point on a line through the origin.</summary>
    public static Vector3 NearestPointOnAxis(this Vector3 axisDirection, Vector3 point, bool isNormalized = false)
    {
        // Pass isNormalized only for a vector of length 1, because the projection below multiplies
        // by the direction twice.
        var direction = isNormalized ? axisDirection : Normalize(axisDirection);
        // For direction (1, 0, 0) and point (3, 4, 0) the dot product is 3, giving (3, 0, 0).
        return direction * Vector3.Dot(point, direction);
    }

    /// <summary>
    /// Makes pointOnLine the origin, projects there and shifts the result back.
    /// </summary>
    public static Vector3 NearestPointOnLine(this Vector3 lineDirection, Vector3 point, Vector3 pointOnLine, bool isNormalized = false) =>
        pointOnLine + NearestPointOnAxis(lineDirection, point - pointOnLine, isNormalized);

    public static Vector3 RotatePointFromPivot(this Vector3 point, Quaternion rotation, Vector3 pivot) =>
        pivot + Vector3.Transform(point - pivot, rotation);

    public static Vector3 RotatePointFromPivot(this Vector3 point, Vector3 eulerAngles, Vector3 pivot) =>
        RotatePointFromPivot(point, Angles.ToRotation(eulerAngles), pivot);

    /// <summary>
    /// Lengths up to 1e-5 give zero instead of NaN, so the nearest point becomes the origin, or
    /// pointOnLine for a line.
    /// </summary>
    private static Vector3 Normalize(Vector3 vector) => vector.Length() > 1e-5f ? Vector3.Normalize(vector) : Vector3.Zero;
}
