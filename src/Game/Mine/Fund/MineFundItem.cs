using Game.Data;
using Game.Offers;

namespace Game.Mine;

/// <summary>The premium lane of one mine fund. The fund opens it when its product's purchase completes.</summary>
public sealed class MineFundItem : IAPProductItem
{
    public int index;

    public override bool CanGrant => MineManager.Instance.IsActive && !MineManager.Instance.MineFundController.IsPremiumUser(index);

    /// <summary>Refused during the product's own purchase; starts that purchase when an offer grants the item.</summary>
    public override List<(RewardType Type, float Amount)> Purchase()
    {
        MineManager.Instance.MineFundController.TryPurchaseFund(index);
        return [];
    }
}
