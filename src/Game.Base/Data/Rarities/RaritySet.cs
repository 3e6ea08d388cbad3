using Engine;

namespace Game.Data;

public sealed class WeightedRarity
{
    public Rarity Rarity = null!;
    public float Weight;
}

/// <summary>Weighted rarities. The most common must come first, because it is the fallback when a roll picks nothing.</summary>
[Table]
public sealed class RaritySet
{
    public List<WeightedRarity> WeightedRarities = [];

    /// <summary>If set, rolls are deterministic.</summary>
    public SeededRandom? SeededRandom;

    /// <param name="iterationCount">Index into the seeded sequence, such as the number of cards bought so far.</param>
    public Rarity GetRandomRarity(int iterationCount) =>
        RarityUtils.PickWeighted(WeightedRarities, static entry => entry.Weight, SeededRandom?.CreateRngAt(iterationCount) ?? Rng.Shared).Rarity;
}
