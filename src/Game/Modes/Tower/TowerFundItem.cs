using Game.Data;
using Game.Offers;

namespace Game.Modes;

/// <summary>The premium lane of one tower fund. The fund opens it when its product's purchase completes.</summary>
public sealed class TowerFundItem : IAPProductItem
{
    public int index;

    public override bool CanGrant => TowerManager.Instance.FundController is { } fund && !fund.IsPremiumUser(index);

    /// <summary>Refused during the product's own purchase; starts that purchase when an offer grants the item.</summary>
    public override List<(RewardType Type, float Amount)> Purchase()
    {
        TowerManager.Instance.FundController?.TryPurchaseFund(index);
        return [];
    }
}
