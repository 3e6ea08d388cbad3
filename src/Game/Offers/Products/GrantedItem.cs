using Game.Data;

namespace Game.Offers;

/// <summary>A product's item that has been granted.</summary>
/// <param name="Rewards">What the rewards dialog lists for it.</param>
public sealed record GrantedItem(IAPProductItem Item, List<(RewardType Type, float Amount)> Rewards);
