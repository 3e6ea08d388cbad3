using Game.Data;

namespace Game.Hero;

/// <summary>One mergeable item at one quality.</summary>
public readonly record struct ItemQualityPair(HeroItemV2 Item, RarityQuality Quality)
{
    public Rarity Rarity => RarityVisualsConfig.Current.TryGetRarity(Quality, out var rarity) ? rarity : RarityVisualsConfig.Current.Rarities[0];

    public float BaseStatValue => Item.TryGetStatModification(Quality, out var modification) ? modification.BaseStatValue : 0;

    public bool Equals(ItemQualityPair other) => Quality == other.Quality && Item.ItemKey == other.Item.ItemKey;

    public override int GetHashCode() => HashCode.Combine(Item.ItemKey, Quality);
}
