using Engine;

namespace Game.Data;

public static class RarityUtils
{
    /// <summary>Returns Unidentified for a null or empty list.</summary>
    /// <exception cref="ArgumentException">The list names a quality twice.</exception>
    public static RarityQuality GetRandomRarityQuality(List<WeightedRarityQuality>? weightedRarities) => weightedRarities is { Count: > 0 }
        ? PickWeighted([.. GetRarityPercentages(weightedRarities)], static entry => entry.Value, Rng.Shared).Key
        : RarityQuality.Unidentified;

    /// <summary>Returns each quality's probability, from 0 to 1.</summary>
    public static Dictionary<RarityQuality, float> GetRarityPercentages(List<WeightedRarityQuality>? weightedRarities)
    {
        float total = weightedRarities?.Sum(static entry => entry.Weight) ?? 0;
        return (weightedRarities ?? []).ToDictionary(static entry => entry.RarityQuality, entry => entry.Weight / total);
    }

    /// <summary>Weighted random choice. Consumes exactly one random number.</summary>
    internal static T PickWeighted<T>(List<T> entries, Func<T, float> getWeight, Rng rng)
    {
        float total = 0;
        foreach (var entry in entries)
        {
            total += getWeight(entry);
        }

        float roll = rng.NextFloat();
        float sum = 0;
        foreach (var entry in entries)
        {
            sum += getWeight(entry) / total;
            if (roll < sum)
            {
                return entry;
            }
        }

        Log.Write("Couldn't find a rarity from set to get, returned first element");
        return entries[0];
    }
}
