/*
 * Debug options that switch ads on, log the install time and change the daily counts of rewarded
 * ads.
 */
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Debugging;

public sealed class AdSimulationOptions() : VaskOptions("Ads", OptionPriority.InfrequentSortPriority)
{
    public void EnableAds() => AdManager.Instance.EnableAds();

    public void LogFirstInstallTime() => VaskLogger.Log($"First install time: {AppUsageData.Current.firstInstallTime}", LogCategoryType.Ads);

    public void ResetDailyRewardedAds() => AdData.Current.ResetRewardedAdData();

    public void CheckRWDailyReset() =>
        AdManager.Instance.RewardedService.RWDailyCalculator.TryResetDailyDatas();

    /// <summary>
    /// Writes the count straight into each source, without playing a video or giving a reward.
    /// </summary>
    public void CompleteAllRewards() => AdData.Current.rewardedAdSourceDatas.ForEach(static source => source.DailyCount = 100);
}
