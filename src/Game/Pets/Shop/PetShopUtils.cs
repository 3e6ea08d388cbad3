using Game.Data;
using Game.Integration;

namespace Game.Pets;

public static class PetShopUtils
{
    /// <summary>Sends the analytics event only if the reward is pet eggs.</summary>
    public static void TrySendEggClaimedEvent(CurrencyType rewardCurrencyType, int rewardAmount, string source, double diamondPrice)
    {
        if (rewardCurrencyType == CurrencyType.PetEgg)
        {
            OmbreluxLogger.Current.EggClaimed(source, rewardAmount, diamondPrice);
        }
    }
}
