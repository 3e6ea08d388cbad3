using Game.Data;

namespace Game.Hero;

/// <summary>
/// What the pieces that the hero doesn't wear add to the one that he wears in their slot. So each piece counts at once, and a merge
/// gives the rest of the next quality.
/// </summary>
public sealed class SpareGear(HeroItemV2SaveController save, HeroItemConfig config)
{
    /// <summary>What all spare pieces add to the base stat of this one while it is worn.</summary>
    public float GetBonus(ItemQualityPair worn) => GetBonus(worn, CountSpares(worn));

    /// <summary>What the last piece of this quality has added.</summary>
    public float GetLastBonus(ItemQualityPair worn, RarityQuality quality)
    {
        float spares = CountSpares(worn);
        return GetBonus(worn, spares) - GetBonus(worn, MathF.Max(0, spares - GetWeight(worn, quality)));
    }

    /// <summary>
    /// Each piece adds a share of what is left to the next quality, so that all together never make up for a merge. The best quality
    /// has no merge to wait for, and all pieces add the same.
    /// </summary>
    private float GetBonus(ItemQualityPair worn, float spares) =>
        worn.NextStep * (worn.IsMaxQuality ? config.SpareFinestShare * spares : 1 - MathF.Pow(1 - config.SpareGearShare, spares));

    /// <summary>How many pieces like the worn one the others for its slot count as.</summary>
    private float CountSpares(ItemQualityPair worn)
    {
        float count = -1;
        foreach (var record in save.GetAllItemsSaveData())
        {
            if (config.GetItemV2(record.Key)?.ItemSlotType == worn.Item.ItemSlotType)
            {
                count += record.ItemQualityDictionary.Sum(entry => entry.Value.CollectedCount * GetWeight(worn, entry.Key));
            }
        }

        return MathF.Max(0, count);
    }

    /// <summary>What a piece counts as a part of one like the worn. A bit less than its part in a merge, so that each merge raises something, too.</summary>
    private float GetWeight(ItemQualityPair worn, RarityQuality quality) =>
        MathF.Pow(config.CountToMergeItems + 1, quality - worn.Quality);
}
