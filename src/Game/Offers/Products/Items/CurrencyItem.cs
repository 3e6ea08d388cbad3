using Game.Core;
using Game.Data;
using Game.Pets;

namespace Game.Offers;

/// <summary>The currency that <see cref="IAPProductItem.RewardType"/> names, without multipliers: coins, tickets, tokens, keys, pet food or eggs.</summary>
public class CurrencyItem : ConsumableProductItem
{
    public override bool CanGrant => RewardType.AsCurrencyType() != CurrencyType.None;

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        var currency = RewardType.AsCurrencyType();
        float value = currency is CurrencyType.Coin or CurrencyType.Diamond ? amount : (int)amount;

        // Analytics has always booked bought rare keys under these values.
        var (mode, source) = currency == CurrencyType.RareKey ? (GameMode.Unknown, CurrencyActionSource.Rw) : (GameMode.Any, CurrencyActionSource.IAP);
        currency.Credit(value, mode, source);
        PetShopUtils.TrySendEggClaimedEvent(currency, (int)amount, "IAP", 0);
        return Rewards;
    }
}
