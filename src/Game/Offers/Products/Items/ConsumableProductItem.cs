using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>An item with an amount, which the rewards dialog lists after a purchase.</summary>
public abstract class ConsumableProductItem : IAPProductItem
{
    public float amount;

    public override IEnumerable<(RewardType Type, float Amount)> GrantedRewards => [(RewardType, amount)];

    public override string Caption => BalanceFormatter.FormatCurrency(amount);
}
