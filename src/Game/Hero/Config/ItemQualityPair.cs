using Game.Data;

namespace Game.Hero;

/// <summary>One mergeable item at one quality.</summary>
public readonly record struct ItemQualityPair(HeroItemV2 Item, RarityQuality Quality)
{
    public Rarity Rarity => RarityVisualsConfig.Current.TryGetRarity(Quality, out var rarity) ? rarity : RarityVisualsConfig.Current.Rarities[0];

    public float BaseStatValue => Item.TryGetStatModification(Quality, out var modification) ? modification.BaseStatValue : 0;

    /// <summary>What copies of it merge into.</summary>
    public ItemQualityPair GetMerged() => this with { Quality = Quality + 1 };

    public bool Equals(ItemQualityPair other) => Quality == other.Quality && Item.ItemKey == other.Item.ItemKey;

    public override int GetHashCode() => HashCode.Combine(Item.ItemKey, Quality);
}
