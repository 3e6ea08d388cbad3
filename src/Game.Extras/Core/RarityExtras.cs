using Game.Core;
using Game.Data;

namespace Game.Extras;

/// <summary>More of <see cref="RaritySet"/> and <see cref="RarityUtils"/>.</summary>
public static class RarityExtras
{
    extension(RaritySet set)
    {
        public Rarity GetRarityByIndex(int index) => set.WeightedRarities[index].Rarity;

        /// <summary>Returns each rarity's drop chance, given how many items of each rarity can drop.</summary>
        public Dictionary<Rarity, float> CalculateRaritiesDropChance(Dictionary<Rarity, float> rarityCounts)
        {
            var weights = rarityCounts.ToDictionary(pair => pair.Key, pair => set.GetWeight(pair.Key) * pair.Value);
            float total = weights.Values.Sum();
            return weights.ToDictionary(pair => pair.Key, pair => total > 0 ? pair.Value / total : 0);
        }

        /// <summary>Formats the odds for designers.</summary>
        public string OddsInfo()
        {
            float total = set.WeightedRarities.Sum(entry => entry.Weight);
            return string.Join(" | ", set.WeightedRarities.Select(entry => $"{entry.Rarity.Name.Color(entry.Rarity.Color)}: {entry.Weight / total:0.#%}"));
        }

        private float GetWeight(Rarity rarity) => set.WeightedRarities.Find(entry => entry.Rarity == rarity)?.Weight ??
            throw new InvalidOperationException($"The rarity {rarity.Name} isn't in the set.");
    }

    extension(RarityUtils)
    {
        /// <param name="excludedRarities">Entries of <paramref name="weightedRarities"/> to skip.</param>
        public static RarityQuality GetRandomRarityQuality(List<WeightedRarityQuality> weightedRarities, List<WeightedRarityQuality> excludedRarities) =>
            RarityUtils.GetRandomRarityQuality([.. weightedRarities.Except(excludedRarities)]);
    }
}
