using Engine;
using Game.Core;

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

    public Rarity GetRarityByIndex(int index) => WeightedRarities[index].Rarity;

    /// <summary>Returns each rarity's drop chance, given how many items of each rarity can drop.</summary>
    public Dictionary<Rarity, float> CalculateRaritiesDropChance(Dictionary<Rarity, float> rarityCounts)
    {
        var weights = rarityCounts.ToDictionary(pair => pair.Key, pair => GetWeight(pair.Key) * pair.Value);
        float total = weights.Values.Sum();
        return weights.ToDictionary(pair => pair.Key, pair => total > 0 ? pair.Value / total : 0);
    }

    /// <summary>Formats the odds for designers.</summary>
    public string OddsInfo()
    {
        float total = WeightedRarities.Sum(entry => entry.Weight);
        return string.Join(" | ", WeightedRarities.Select(entry => $"{entry.Rarity.Name.Color(entry.Rarity.Color)}: {entry.Weight / total:0.#%}"));
    }

    private float GetWeight(Rarity rarity) => WeightedRarities.Find(entry => entry.Rarity == rarity)?.Weight ??
        throw new InvalidOperationException($"The rarity {rarity.Name} isn't in the set.");
}
