using System.Numerics;

namespace Engine;

/// <summary>A deterministic random number generator (SplitMix64). Every draw advances <see cref="State"/> by exactly one step.</summary>
public sealed class Rng(int seed)
{
    private const ulong Increment = 0x9E3779B97F4A7C15;

    /// <summary>The host's generator, seeded from <see cref="HostOptions.Seed"/>.</summary>
    public static Rng Shared => Host.Current.Rng;

    public ulong State { get; set; } = (ulong)(uint)seed;

    /// <summary>A value in [0, 1].</summary>
    public float NextFloat() => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A value in [min, max].</summary>
    public float Range(float min, float max) => min + (max - min) * NextFloat();

    /// <summary>An integer in [0, count).</summary>
    public int NextInt(int count) => (int)((UInt128)Next() * (uint)Math.Max(count, 1) >> 64);

    /// <summary>A uniformly distributed point inside the unit sphere.</summary>
    public Vector3 InUnitSphere()
    {
        // A single draw supplies both direction and distance, 21 bits per value.
        ulong bits = Next();
        float height = (bits & 0x1FFFFF) / (float)0x1FFFFF * 2 - 1;
        var (sin, cos) = MathF.SinCos((bits >> 21 & 0x1FFFFF) / (float)0x200000 * MathF.Tau);
        float distance = MathF.Cbrt((bits >> 42 & 0x1FFFFF) / (float)0x1FFFFF);
        float ringRadius = MathF.Sqrt(1 - height * height);
        return new Vector3(cos * ringRadius, height, sin * ringRadius) * distance;
    }

    /// <summary>Advances the state as if <paramref name="count"/> numbers had been drawn.</summary>
    public void Skip(int count) => State += (ulong)count * Increment;

    private ulong Next()
    {
        State += Increment;
        ulong mixed = (State ^ State >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}
