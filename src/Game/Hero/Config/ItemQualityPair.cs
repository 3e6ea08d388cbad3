using Engine;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero;

/// <summary>One mergeable item at one quality.</summary>
public sealed record ItemQualityPair(HeroItemV2 Item, RarityQuality Quality)
{
    public Rarity Rarity => RarityVisualsConfig.Current.TryGetRarity(Quality, out var rarity) ? rarity : RarityVisualsConfig.Current.Rarities[0];

    public bool Equals(ItemQualityPair? other) => other is not null && Quality == other.Quality && Item.ItemKey == other.Item.ItemKey;

    public override int GetHashCode() => HashCode.Combine(Item.ItemKey, Quality);
}
