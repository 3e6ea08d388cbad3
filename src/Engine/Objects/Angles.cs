using System.Numerics;

namespace Engine;

/// <summary>Euler angles in degrees, applied in the order z, x, y.</summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>The Euler angles of a rotation, each in [0, 360).</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        float sine = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sine) > 0.99999f)
        {
            // Gimbal lock: y and z rotate about the same axis, so z is set to 0.
            return new(Normalize(MathF.CopySign(90, sine)), Normalize(float.RadiansToDegrees(2 * MathF.Atan2(q.Y, q.W))), 0);
        }

        return new(
            Normalize(float.RadiansToDegrees(MathF.Asin(sine))),
            Normalize(float.RadiansToDegrees(MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y)))),
            Normalize(float.RadiansToDegrees(MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z)))));
    }

    /// <summary>The rotation whose forward axis points along a direction, without roll.</summary>
    public static Quaternion LookRotation(Vector3 direction)
    {
        float horizontal = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Atan2(direction.Y, horizontal), 0);
    }

    private static float Normalize(float angle)
    {
        angle = angle < 0 ? angle + 360 : angle;
        return angle >= 360 || angle < 1e-4f ? 0 : angle;
    }
}
