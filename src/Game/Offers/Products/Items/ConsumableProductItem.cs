using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>An item with an amount, which the rewards dialog lists after a purchase.</summary>
public abstract class ConsumableProductItem : IAPProductItem
{
    public float amount;

    public override string Caption => BalanceFormatter.FormatCurrency(GrantedAmount);

    public List<(RewardType Type, float Amount)> Rewards => [(RewardType, GrantedAmount)];

    /// <summary>Differs from <see cref="amount"/> where a remote value decides.</summary>
    protected virtual float GrantedAmount => amount;
}
