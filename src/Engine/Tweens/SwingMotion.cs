using System.Numerics;

namespace Engine;

/// <summary>Punches and shakes: an object swings from point to point and comes back to exactly where it was.</summary>
internal sealed class SwingMotion : PoseMotion
{
    private Vector3 by;
    private int swings;
    private float elasticity, strength, randomness;
    private bool isShake, fades;
    private uint seed;

    public void SetPunch(Pose what, Vector3 way, int count, float back) =>
        (What, by, swings, elasticity, fades, isShake) = (what, way, count, back, true, false);

    public void SetShake(Pose what, float far, int count, float degrees, bool fade) =>
        (What, strength, swings, randomness, fades, seed, isShake) = (what, far, count, degrees, fade, (uint)Version * 7919, true);

    protected override void Write(float part)
    {
        part -= MathF.Floor(part);

        // The swings of a punch grow longer as it calms down; those of a shake are all alike.
        float place = isShake
            ? part * swings
            : (MathF.Sqrt(1 + 4 * part * swings * (swings + 1)) - 1) / 2;
        int swing = Math.Min((int)place, swings - 1);
        float within = place - swing;
        within = swing == 0 ? MathF.Sin(within * MathF.PI / 2) : (1 - MathF.Cos(within * MathF.PI)) / 2;
        Offset(part == 0 ? Vector3.Zero : Vector3.Lerp(Point(swing), Point(swing + 1), within));
    }

    /// <summary>The outermost point of a swing.</summary>
    private Vector3 Point(int swing)
    {
        if (swing == 0 || swing == swings)
        {
            return Vector3.Zero;
        }

        float left = fades ? 1 - (swing - 1) / (float)swings : 1;
        if (!isShake)
        {
            return by * (swing % 2 == 1 ? left : -left * elasticity);
        }

        // Back and forth along one line, off it by chance. The line leans so that every axis gets its part.
        float angle = float.DegreesToRadians(Chance(0) * 180 + swing * 180 + Chance(swing) * randomness);
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(cos * 0.70710678f, sin, cos * 0.70710678f) * (strength * left);
    }

    /// <summary>From -1 to 1, the same for the same swing. The game's own dice stay untouched by looks.</summary>
    private float Chance(int swing)
    {
        uint mixed = (seed + (uint)swing) * 0x9E3779B1;
        mixed = (mixed ^ mixed >> 15) * 0x85EBCA77;
        mixed ^= mixed >> 13;
        return (mixed & 0xFFFFFF) / (float)0x7FFFFF - 1;
    }
}
