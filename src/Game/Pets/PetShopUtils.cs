/*
 * Reports claimed rewards to the analytics only when they are pet eggs, so callers can pass a
 * reward of any currency.
 */
namespace Game;

public static class PetShopUtils
{
    /// <summary>Tell the analytics, if it was eggs.</summary>
    public static void TrySendEggClaimedEvent(CurrencyType rewardCurrencyType, int rewardAmount, string source, double diamondPrice)
    {
        if (rewardCurrencyType == CurrencyType.PetEgg)
        {
            OmbreluxIntegrationManager.Instance.OmbreluxLogger.EggClaimed(source, rewardAmount, diamondPrice);
        }
    }
}
