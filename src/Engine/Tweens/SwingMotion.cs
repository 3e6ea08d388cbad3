using System.Numerics;

namespace Engine;

/// <summary>Punch and shake tweens: the value oscillates between peaks and ends exactly at its start.</summary>
internal sealed class SwingMotion : PoseMotion
{
    private Vector3 punch;
    private int swings;
    private float elasticity, strength, randomness;
    private bool isShake, fades;
    private uint seed;

    public void SetPunch(Pose channel, Vector3 offset, int count, float overshoot) =>
        (What, punch, swings, elasticity, fades, isShake) = (channel, offset, count, overshoot, true, false);

    public void SetShake(Pose channel, float amplitude, int count, float degrees, bool fade) =>
        (What, strength, swings, randomness, fades, seed, isShake) = (channel, amplitude, count, degrees, fade, (uint)Version * 7919, true);

    protected override void Write(float progress)
    {
        progress -= MathF.Floor(progress);

        // A punch's oscillations get longer as it decays; a shake's are all equally long.
        float phase = isShake
            ? progress * swings
            : (MathF.Sqrt(1 + 4 * progress * swings * (swings + 1)) - 1) / 2;
        int swing = Math.Min((int)phase, swings - 1);
        float within = phase - swing;
        within = swing == 0 ? MathF.Sin(within * MathF.PI / 2) : (1 - MathF.Cos(within * MathF.PI)) / 2;
        Offset(progress == 0 ? Vector3.Zero : Vector3.Lerp(Peak(swing), Peak(swing + 1), within));
    }

    /// <summary>The offset at the peak of an oscillation.</summary>
    private Vector3 Peak(int swing)
    {
        if (swing == 0 || swing == swings)
        {
            return Vector3.Zero;
        }

        float decay = fades ? 1 - (swing - 1) / (float)swings : 1;
        if (!isShake)
        {
            return punch * (swing % 2 == 1 ? decay : -decay * elasticity);
        }

        // Oscillate along one axis with a random deviation. The plane is tilted so that x, y and z all move.
        float angle = float.DegreesToRadians(Noise(0) * 180 + swing * 180 + Noise(swing) * randomness);
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(cos * 0.70710678f, sin, cos * 0.70710678f) * (strength * decay);
    }

    /// <summary>A hash in [-1, 1]. Visual effects must not consume numbers from the gameplay RNG.</summary>
    private float Noise(int swing)
    {
        uint mixed = (seed + (uint)swing) * 0x9E3779B1;
        mixed = (mixed ^ mixed >> 15) * 0x85EBCA77;
        mixed ^= mixed >> 13;
        return (mixed & 0xFFFFFF) / (float)0x7FFFFF - 1;
    }
}
