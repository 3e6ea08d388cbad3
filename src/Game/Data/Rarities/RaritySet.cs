using Engine;

namespace Game;

public sealed class WeightedRarity
{
    public Rarity Rarity = null!;
    public float Weight;
}

/// <summary>Rarities and how likely each is. The commonest stands first: it is the answer when the odds give none.</summary>
[Table]
public sealed class RaritySet
{
    public List<WeightedRarity> WeightedRarities = [];

    /// <summary>Set, the rolls can be repeated.</summary>
    public SeededRandom? SeededRandom;

    /// <param name="iterationCount">Which roll of the repeatable sequence this is, like the number of cards bought so far.</param>
    public Rarity GetRandomRarity(int iterationCount) =>
        RarityUtils.Roll(WeightedRarities, static entry => entry.Weight, SeededRandom?.At(iterationCount) ?? Dice.Shared).Rarity;

    public Rarity GetRarityByIndex(int index) => WeightedRarities[index].Rarity;

    /// <summary>The chance of each rarity when so many things of it can be drawn.</summary>
    public Dictionary<Rarity, float> CalculateRaritiesDropChance(Dictionary<Rarity, float> rarityCounts)
    {
        var weights = rarityCounts.ToDictionary(pair => pair.Key, pair => WeightOf(pair.Key) * pair.Value);
        float total = weights.Values.Sum();
        return weights.ToDictionary(pair => pair.Key, pair => total > 0 ? pair.Value / total : 0);
    }

    /// <summary>The odds as a text, for whoever tunes them.</summary>
    public string OddsInfo()
    {
        float total = WeightedRarities.Sum(entry => entry.Weight);
        return string.Join(" | ", WeightedRarities.Select(entry => $"{entry.Rarity.Name.Color(entry.Rarity.Color)}: {entry.Weight / total:0.#%}"));
    }

    private float WeightOf(Rarity rarity) => WeightedRarities.Find(entry => entry.Rarity == rarity)?.Weight ??
        throw new InvalidOperationException($"The rarity {rarity.Name} isn't in the set.");
}
