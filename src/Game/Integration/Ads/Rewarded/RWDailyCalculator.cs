using Engine;

namespace Game;

/// <summary>Opens all placements again when a new day of the local calendar begins.</summary>
public sealed class RWDailyCalculator
{
    private AdData _adData = null!;

    public void Init()
    {
        _adData = DataManager.Instance.GetSaveableData<AdData>();
        TryMigrateLastResetDate();
        var clock = AppManager.Instance.TimeService;
        TryResetDailyDatas(clock.GetTimeUtc);
        clock.OnTimeUpdate += TryResetDailyDatas;
    }

    /// <summary>A date ahead of today is pulled back, or the placements would stay closed until then.</summary>
    public void TryMigrateLastResetDate()
    {
        var today = DateUtils.GetLocalDay(AppManager.Instance.TimeService.GetTimeUtc);
        if (_adData.lastRewardedAdResetDate.Date > today)
        {
            _adData.lastRewardedAdResetDate = today;
            VaskLogger.Log("Last rw reset date is ahead of current local date, it's migrated to local date!", LogCategoryType.App);
        }
    }

    public void TryResetDailyDatas(DateTime utcNow)
    {
        var today = DateUtils.GetLocalDay(utcNow);
        if (_adData.lastRewardedAdResetDate.Date < today)
        {
            _adData.ResetRewardedAdData();
            _adData.lastRewardedAdResetDate = today;
        }
    }
}
