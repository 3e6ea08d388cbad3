/*
 * Reports pet eggs granted as a reward to analytics, with a diamond price of 0.
 */
using Game.Data;

namespace Game.Pets;

public sealed class PetEggRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.PetEgg, amount, rewardSource)
{
    protected override void SendAnalytics() => PetShopUtils.TrySendEggClaimedEvent(CurrencyType, (int)Amount, RewardSource.ToString(), 0);
}
