using Engine;

namespace Game;

/// <summary>Compares dates as plain clock readings: both must come from the same clock.</summary>
public static class DateUtils
{
    public const double SECONDS_IN_24_HOURS = 86400;
    public const double SECONDS_IN_12_HOURS = 43200;
    public const double SECONDS_IN_6_HOURS = 21600;
    public const double SECONDS_IN_3_HOURS = 10800;
    public const double SECONDS_IN_15_MINUTES = 900;

    private static DateTime Now => Time.LocalNow.DateTime;

    /// <summary>The day on the wall's calendar, without a zone: a journey must not bring the same day twice.</summary>
    public static DateTime GetLocalDay(DateTime utc) => DateTime.SpecifyKind(Time.ToLocal(utc).Date, DateTimeKind.Unspecified);

    public static double GetTimeDifferenceBetweenDatesInSeconds(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalSeconds;

    public static double GetTimeDifferenceBetweenDatesInHours(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalHours;

    public static bool IsDifferenceGreaterThan24Hours(DateTime date1, DateTime date2) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > SECONDS_IN_24_HOURS;

    public static bool IsDifferenceGreaterThanTargetHours(DateTime date1, DateTime date2, double targetHours) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetHours * 3600;

    public static bool IsDifferenceGreaterThanTargetMinutes(DateTime date1, DateTime date2, double targetMinutes) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetMinutes * 60;

    /// <summary>The end's reading, with the time zone of the current time.</summary>
    public static DateTime GetDateTimeBetween(DateTime currentTime, DateTime endTime) => currentTime + (endTime - currentTime);

    /// <summary>The start counts, the end doesn't.</summary>
    public static bool IsBetweenPeriod(DateTime currentTime, DateTime startTime, TimeSpan periodDuration) =>
        startTime <= currentTime && currentTime < startTime + periodDuration;

    /// <summary>False only while the pause after the active time lasts, in seconds.</summary>
    public static bool IsBetweenActivePeriod(DateTime activationTime, double activeDuration, double inactiveDuration)
    {
        var pause = activationTime.AddSeconds(activeDuration);
        return !IsBetweenPeriod(Now, pause, TimeSpan.FromSeconds(inactiveDuration));
    }

    public static bool IsCountdownCompleted(DateTime activationTime, double countdownInSec)
    {
        var now = Now;
        return now >= activationTime && now >= activationTime.AddSeconds(countdownInSec);
    }

    /// <summary>Two units: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string GetFormattedTimeSpan(TimeSpan span)
    {
        if (span.TotalDays >= 1)
        {
            return $"{(int)span.TotalDays}d {span.Hours}h";
        }

        return span.TotalHours >= 1 ? $"{(int)span.TotalHours}h {span.Minutes}m" : $"{span.Minutes}m {span.Seconds}s";
    }

    /// <summary>One unit: days, hours or minutes.</summary>
    public static string GetFormattedTimeSpanSimplified(TimeSpan span)
    {
        if (span.TotalDays >= 1)
        {
            return $"{(int)span.TotalDays}d";
        }

        return span.TotalHours >= 1 ? $"{(int)span.TotalHours}h" : $"{span.Minutes}m";
    }
}
