using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Vector math helpers. Angles are in degrees unless stated otherwise.</summary>
public static class VectorUtils
{
    public static Vector2 XY(this Vector3 vector) => new(vector.X, vector.Y);

    public static Vector3 WithX(this Vector3 vector, float x) => vector with { X = x };

    public static Vector3 WithY(this Vector3 vector, float y) => vector with { Y = y };

    public static Vector3 WithZ(this Vector3 vector, float z) => vector with { Z = z };

    public static Vector3 WithAddX(this Vector3 vector, float x) => vector with { X = vector.X + x };

    public static Vector3 WithAddY(this Vector3 vector, float y) => vector with { Y = vector.Y + y };

    public static Vector3 WithAddZ(this Vector3 vector, float z) => vector with { Z = vector.Z + z };

    /// <summary>Interpolates along an arc that bulges towards the normal. A longer normal gives a flatter arc.</summary>
    public static Vector3 RelativeSlerp(Vector3 from, Vector3 to, float percentage, Vector3 normal)
    {
        var center = (from + to) * 0.5f - normal;
        return center + Slerp(from - center, to - center, Math.Clamp(percentage, 0, 1));
    }

    /// <summary>Evaluates a quadratic Bezier curve with control point p1.</summary>
    public static Vector3 CalculateBezierPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        float u = 1 - t;
        return p0 * (u * u) + p1 * (2 * u * t) + p2 * (t * t);
    }

    public static Vector3 CenteredRandomRange(this Vector3 halfExtends) =>
        new(CenteredRandomRange(halfExtends.X), CenteredRandomRange(halfExtends.Y), CenteredRandomRange(halfExtends.Z));

    public static float CenteredRandomRange(this float value) => Rng.Shared.Range(-value, value);

    /// <summary>Interpolates direction spherically and length linearly.</summary>
    private static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        float fromLength = from.Length();
        float toLength = to.Length();
        if (fromLength < 1e-6f || toLength < 1e-6f)
        {
            return Vector3.Lerp(from, to, t);
        }

        var start = from / fromLength;
        float cosine = Math.Clamp(Vector3.Dot(start, to / toLength), -1, 1);
        var side = to / toLength - start * cosine;
        if (side.Length() < 1e-4f)
        {
            if (cosine > 0)
            {
                return Vector3.Lerp(from, to, t);
            }

            // Opposite vectors have no unique arc; prefer the one over the top.
            side = Vector3.UnitY - start * start.Y;
            side = side.Length() < 1e-4f ? Vector3.UnitX : side;
        }

        var (sin, cos) = MathF.SinCos(MathF.Acos(cosine) * t);
        return (start * cos + Vector3.Normalize(side) * sin) * float.Lerp(fromLength, toLength, t);
    }
}
