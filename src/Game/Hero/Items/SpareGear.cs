using Game.Data;

namespace Game.Hero;

/// <summary>
/// What the pieces that the hero doesn't wear add to the one that he wears in their slot. So each piece counts at once, and a merge
/// gives the rest of the next quality.
/// </summary>
public sealed class SpareGear(HeroItemV2SaveController save, HeroItemConfig config)
{
    /// <summary>More would be worth as much as the merge that they are waiting for.</summary>
    private const int MaxPieces = 8;

    /// <summary>What all spare pieces add to the base stat of this one while it is worn.</summary>
    public float GetBonus(ItemQualityPair worn) =>
        Math.Clamp(CountPieces(worn) - 1, 0, worn.IsMaxQuality ? float.MaxValue : MaxPieces) * GetBonus(worn, worn.Quality);

    /// <summary>What one more piece adds.</summary>
    public float GetBonus(ItemQualityPair worn, RarityQuality quality) => config.SpareGearShare * worn.NextStep * GetWeight(worn, quality);

    /// <summary>How many pieces like the worn one all pieces for its slot would make if they were merged, itself included.</summary>
    private float CountPieces(ItemQualityPair worn)
    {
        float count = 0;
        foreach (var record in save.GetAllItemsSaveData())
        {
            if (config.GetItemV2(record.Key)?.ItemSlotType == worn.Item.ItemSlotType)
            {
                count += record.ItemQualityDictionary.Sum(entry => entry.Value.CollectedCount * GetWeight(worn, entry.Key));
            }
        }

        return count;
    }

    private float GetWeight(ItemQualityPair worn, RarityQuality quality) =>
        MathF.Pow(config.CountToMergeItems, quality - worn.Quality);
}
