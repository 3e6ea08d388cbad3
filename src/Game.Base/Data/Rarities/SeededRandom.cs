using Engine;

namespace Game.Data;

/// <summary>A deterministic random sequence, identical for all players.</summary>
public sealed class SeededRandom
{
    public int Seed;

    /// <summary>Returns a new generator positioned at the given 0-based roll.</summary>
    public Rng CreateRngAt(int iterationCount)
    {
        var rng = new Rng(Seed);
        rng.Skip(iterationCount);
        return rng;
    }
}
