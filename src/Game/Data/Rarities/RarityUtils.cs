using Engine;

namespace Game;

public static class RarityUtils
{
    /// <summary>Unidentified when there is nothing to choose from.</summary>
    public static RarityQuality GetRandomRarityQuality(List<WeightedRarityQuality>? weightedRarities) => weightedRarities is { Count: > 0 }
        ? Roll(weightedRarities, static entry => entry.Weight, Dice.Shared).RarityQuality
        : RarityQuality.Unidentified;

    /// <param name="excludedRarities">Entries of the same list that don't count.</param>
    public static RarityQuality GetRandomRarityQuality(List<WeightedRarityQuality> weightedRarities, List<WeightedRarityQuality> excludedRarities) =>
        GetRandomRarityQuality([.. weightedRarities.Except(excludedRarities)]);

    /// <summary>The share of each quality, from 0 to 1.</summary>
    public static Dictionary<RarityQuality, float> GetRarityPercentages(List<WeightedRarityQuality>? weightedRarities)
    {
        float total = weightedRarities?.Sum(static entry => entry.Weight) ?? 0;
        return (weightedRarities ?? []).ToDictionary(static entry => entry.RarityQuality, entry => entry.Weight / total);
    }

    /// <summary>One number is drawn; the first entry whose sum of shares exceeds it wins.</summary>
    internal static T Roll<T>(List<T> entries, Func<T, float> weightOf, Dice dice)
    {
        float total = 0;
        foreach (var entry in entries)
        {
            total += weightOf(entry);
        }

        float drawn = dice.Unit();
        float sum = 0;
        foreach (var entry in entries)
        {
            sum += weightOf(entry) / total;
            if (drawn < sum)
            {
                return entry;
            }
        }

        Log.Write("Couldn't find a rarity from set to get, returned first element");
        return entries[0];
    }
}
