using System.Numerics;

namespace Engine;

/// <summary>Chance that can be repeated: the same seed gives the same numbers, one step of <see cref="State"/> each.</summary>
public sealed class Dice(int seed)
{
    private const ulong Stride = 0x9E3779B97F4A7C15;

    /// <summary>The one everybody shares, seeded by the host's options.</summary>
    public static Dice Shared => Host.Current.Dice;

    public ulong State { get; set; } = (ulong)(uint)seed;

    /// <summary>From 0 to 1, both included.</summary>
    public float Unit() => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>Both ends included.</summary>
    public float Between(float low, float high) => low + (high - low) * Unit();

    /// <summary>From 0 to one less than the count.</summary>
    public int Below(int count) => (int)((UInt128)Next() * (uint)Math.Max(count, 1) >> 64);

    /// <summary>A point in the ball of radius 1.</summary>
    public Vector3 InSphere()
    {
        // One number drawn: its bits give direction and distance.
        ulong bits = Next();
        float height = (bits & 0x1FFFFF) / (float)0x1FFFFF * 2 - 1;
        var (sin, cos) = MathF.SinCos((bits >> 21 & 0x1FFFFF) / (float)0x200000 * MathF.Tau);
        float distance = MathF.Cbrt((bits >> 42 & 0x1FFFFF) / (float)0x1FFFFF);
        float flat = MathF.Sqrt(1 - height * height);
        return new Vector3(cos * flat, height, sin * flat) * distance;
    }

    /// <summary>Go on as if so many numbers had been drawn.</summary>
    public void Skip(int count) => State += (ulong)count * Stride;

    private ulong Next()
    {
        State += Stride;
        ulong mixed = (State ^ State >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}
