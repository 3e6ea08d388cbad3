using Engine;

namespace Game;

/// <summary>A sequence of rolls that is the same for everybody.</summary>
public sealed class SeededRandom
{
    public int Seed;

    /// <summary>The dice just before the roll with this number, from 0. Others aren't touched.</summary>
    public Dice At(int iterationCount)
    {
        var dice = new Dice(Seed);
        dice.Skip(iterationCount);
        return dice;
    }
}
