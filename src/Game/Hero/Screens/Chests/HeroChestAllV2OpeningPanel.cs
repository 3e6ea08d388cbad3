using Game.Data;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests.</summary>
public sealed class HeroChestAllV2OpeningPanel() : ItemListRevealDialog<CollectItemsAnimationView>(UIColor.Orange, "NEW GEAR!");
