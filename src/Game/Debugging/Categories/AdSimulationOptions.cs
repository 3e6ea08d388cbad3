using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Debugging;

public sealed class AdSimulationOptions() : VaskOptions("Ads", OptionPriority.InfrequentSortPriority)
{
    private static AdData AdData => DataManager.Instance.GetSaveableData<AdData>();

    public void EnableAds() => AdManager.Instance.EnableAds();

    public void LogFirstInstallTime() => VaskLogger.Log($"First install time: {DataManager.Instance.GetSaveableData<AppUsageData>().firstInstallTime}", LogCategoryType.Ads);

    public void ResetDailyRewardedAds() => AdData.ResetRewardedAdData();

    public void CheckRWDailyReset() =>
        AdManager.Instance.RewardedService.RWDailyCalculator.TryResetDailyDatas();

    public void CompleteAllRewards() => AdData.rewardedAdSourceDatas.ForEach(static source => source.DailyCount = 100);
}
