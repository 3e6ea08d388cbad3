using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Resets the placements' daily counters at local midnight.</summary>
public sealed class RWDailyCalculator
{
    private AdData _adData = null!;

    public void Init()
    {
        _adData = DataManager.Instance.GetSaveableData<AdData>();
        var clock = AppManager.Instance.TimeService;
        TryResetDailyDatas(clock.GetTimeUtc);
        clock.OnTimeUpdate += TryResetDailyDatas;
    }

    /// <summary>Clamps a future reset date to today; otherwise the counters would not reset until that date.</summary>
    public void TryMigrateLastResetDate()
    {
        var today = GameClock.Today;
        if (_adData.lastRewardedAdResetDate.Date > today)
        {
            _adData.lastRewardedAdResetDate = today;
            VaskLogger.Log("Last rw reset date is ahead of current local date, it's migrated to local date!", LogCategoryType.App);
        }
    }

    public void TryResetDailyDatas(DateTime utcNow)
    {
        TryMigrateLastResetDate();
        var today = DateUtils.GetLocalDay(utcNow);
        if (_adData.lastRewardedAdResetDate.Date < today)
        {
            _adData.ResetRewardedAdData();
            _adData.lastRewardedAdResetDate = today;
        }
    }
}
