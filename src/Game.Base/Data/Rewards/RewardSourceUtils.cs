/*
 * Translates the feature that grants a reward into the source values for currency and for energy.
 * The two switches are independent, so a new reward source needs a case in each.
 */
namespace Game.Data;

public static class RewardSourceUtils
{
    /// <summary>
    /// IAPItem has no case and gives None, as Unset does.
    /// </summary>
    public static CurrencyActionSource AsCurrencyActionSource(this RewardSource rewardSource) => rewardSource switch
    {
        RewardSource.TimelinePass => CurrencyActionSource.TimelinePass,
        RewardSource.TowerFund => CurrencyActionSource.TowerFund,
        RewardSource.MineFund => CurrencyActionSource.MineFund,
        _ => CurrencyActionSource.None,
    };

    public static EnergySource AsEnergySource(this RewardSource rewardSource) => rewardSource switch
    {
        RewardSource.TimelinePass => EnergySource.TimelinePass,
        RewardSource.TowerFund => EnergySource.TowerFund,
        RewardSource.MineFund => EnergySource.MineFund,
        RewardSource.IAPItem => EnergySource.IAP,
        _ => EnergySource.Default,
    };
}
