using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Debugging;

public sealed class AdSimulationOptions() : VaskOptions("Ads", OptionPriority.InfrequentSortPriority)
{
    private static VaskDB Save => DataManager.Instance.VaskDB;

    public void EnableAds() => AdManager.Instance.EnableAds();

    public void LogFirstInstallTime() => VaskLogger.Log($"First install time: {Save.AppUsageData.firstInstallTime}", LogCategoryType.Ads);

    public void ResetDailyRewardedAds() => Save.AdData.ResetRewardedAdData();

    public void CheckRWDailyReset() =>
        AdManager.Instance.RewardedService.RWDailyCalculator.TryResetDailyDatas();

    public void CompleteAllRewards() => Save.AdData.rewardedAdSourceDatas.ForEach(static source => source.DailyCount = 100);
}
