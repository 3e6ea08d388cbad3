using System.Numerics;

namespace Engine;

/// <summary>Rotations as three angles in degrees: turned about z, then x, then y.</summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>The angles of a rotation, each from 0 to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        float sine = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sine) > 0.99999f)
        {
            // Straight up or down: y and z turn about the same line, so z is left at 0.
            return new(WithinCircle(MathF.CopySign(90, sine)), WithinCircle(float.RadiansToDegrees(2 * MathF.Atan2(q.Y, q.W))), 0);
        }

        return new(
            WithinCircle(float.RadiansToDegrees(MathF.Asin(sine))),
            WithinCircle(float.RadiansToDegrees(MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y)))),
            WithinCircle(float.RadiansToDegrees(MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z)))));
    }

    /// <summary>The rotation that points forward along a way, upright.</summary>
    public static Quaternion Looking(Vector3 way)
    {
        float flat = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Atan2(way.Y, flat), 0);
    }

    /// <summary>The short way from one angle to another, from -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        float difference = (to - from) % 360;
        return difference > 180 ? difference - 360 : difference < -180 ? difference + 360 : difference;
    }

    private static float WithinCircle(float angle)
    {
        angle = angle < 0 ? angle + 360 : angle;
        return angle >= 360 || angle < 1e-4f ? 0 : angle;
    }
}
