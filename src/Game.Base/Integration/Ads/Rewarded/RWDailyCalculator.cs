/*
 * Checks the saved reset date at startup and on each clock update, and clears the rewarded ad
 * counters when GameClock reports a new day.
 */
using Game.Core;

namespace Game.Integration;

/// <summary>Resets the placements' daily counters at local midnight.</summary>
public sealed class RWDailyCalculator
{
    private AdData _adData = null!;

    public void Init()
    {
        _adData = AdData.Current;
        // Comes first so that a saved date ahead of today is pulled back before the reset check.
        TryMigrateLastResetDate();
        TryResetDailyDatas();
        GameClock.OnTimeUpdate += _ => TryResetDailyDatas();
    }

    public void TryMigrateLastResetDate()
    {
        if (GameClock.TryPullBackDay(ref _adData.lastRewardedAdResetDate))
        {
            VaskLogger.Log("Last rw reset date is ahead of current local date, it's migrated to local date!", LogCategoryType.App);
        }
    }

    public void TryResetDailyDatas()
    {
        if (GameClock.TryBeginDay(ref _adData.lastRewardedAdResetDate))
        {
            _adData.ResetRewardedAdData();
        }
    }
}
