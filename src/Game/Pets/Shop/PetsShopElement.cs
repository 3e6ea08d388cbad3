using Game.Data;

namespace Game.Pets;

/// <summary>An offer of the pet shop, with a stock per restock period.</summary>
public abstract class PetsShopElement
{
    public string Name = "";

    /// <summary>What the offer is worth at the usual rates, in percent of its price: above 100, or 0 for no badge.</summary>
    public int DiscountBadgePercentage;

    /// <summary>The key of the saved purchase counts.</summary>
    public abstract string ID { get; }

    public abstract int MaxStockAmount { get; }

    public abstract List<(RewardType Type, float Amount)> GetRewards();
}
