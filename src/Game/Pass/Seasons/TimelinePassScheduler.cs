using Game.Core;

namespace Game.Pass;

/// <summary>The season and quest-day windows, in UTC. Both start at 08:00 and exclude their end.</summary>
public sealed class TimelinePassScheduler(TimelinePassData data)
{
    public const int SEASON_RESET_DAY = 1, SEASON_RESET_HOUR = 8;

    public static DateTime Now => GameClock.Now;

    /// <summary>The date of the current quest day, which is yesterday's until the reset hour.</summary>
    private static DateTime Today => Now.AddHours(-SEASON_RESET_HOUR).Date;

    public void ResetSeason()
    {
        data.SeasonStartTime = new DateTime(Today.Year, Today.Month, SEASON_RESET_DAY, SEASON_RESET_HOUR, 0, 0, DateTimeKind.Utc);
        data.SeasonEndTime = data.SeasonStartTime.AddMonths(1);
    }

    public void ResetDaily()
    {
        data.DailyStartTime = Today.AddHours(SEASON_RESET_HOUR);
        data.DailyEndTime = data.DailyStartTime.AddDays(1);
    }

    public DateTime GetSeasonEndTime() => data.SeasonEndTime;

    public DateTime GetDailyEndTime() => data.DailyEndTime;

    public bool IsSeasonOutdated() => Now >= GetSeasonEndTime() || (Now < data.SeasonStartTime && !GameClock.HasLostDate);

    public bool IsDailyOutdated() => Now >= GetDailyEndTime() || Now < data.DailyStartTime;

    /// <summary>The day of the season, from 1.</summary>
    public int GetPassedDayCount() => (Now - data.SeasonStartTime).Days + 1;
}
