namespace Game.Core;

/// <summary>Date helpers. Comparisons ignore <see cref="DateTime.Kind"/>, so both dates must be in the same time zone.</summary>
public static class DateUtils
{
    public const double SECONDS_IN_24_HOURS = 86400;
    public const double SECONDS_IN_12_HOURS = 43200;
    public const double SECONDS_IN_6_HOURS = 21600;
    public const double SECONDS_IN_3_HOURS = 10800;
    public const double SECONDS_IN_15_MINUTES = 900;

    /// <summary>The length of the longest formatted time.</summary>
    public const int MaxLength = 16;

    public static double GetTimeDifferenceBetweenDatesInSeconds(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalSeconds;

    public static double GetTimeDifferenceBetweenDatesInHours(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalHours;

    public static bool IsDifferenceGreaterThan24Hours(DateTime date1, DateTime date2) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > SECONDS_IN_24_HOURS;

    public static bool IsDifferenceGreaterThanTargetHours(DateTime date1, DateTime date2, double targetHours) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetHours * 3600;

    public static bool IsDifferenceGreaterThanTargetMinutes(DateTime date1, DateTime date2, double targetMinutes) =>
        GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetMinutes * 60;

    /// <summary>Returns <paramref name="endTime"/> with the <see cref="DateTime.Kind"/> of <paramref name="currentTime"/>.</summary>
    public static DateTime GetDateTimeBetween(DateTime currentTime, DateTime endTime) => currentTime + (endTime - currentTime);

    /// <summary>The start is inclusive, the end exclusive.</summary>
    public static bool IsBetweenPeriod(DateTime currentTime, DateTime startTime, TimeSpan periodDuration) =>
        startTime <= currentTime && currentTime < startTime + periodDuration;

    /// <summary>Returns false only during the inactive period that follows the active one. Durations are in seconds.</summary>
    public static bool IsBetweenActivePeriod(DateTime activationTime, double activeDuration, double inactiveDuration)
    {
        var pause = activationTime.AddSeconds(activeDuration);
        return !IsBetweenPeriod(GameClock.Now, pause, TimeSpan.FromSeconds(inactiveDuration));
    }

    public static bool IsCountdownCompleted(DateTime activationTime, double countdownInSec) => new Countdown(activationTime, countdownInSec).IsOver;

    /// <summary>Formats with two units, such as "2d 3h", "3h 15m" or "15m 20s".</summary>
    public static string GetFormattedTimeSpan(TimeSpan span) => new(Format(span, stackalloc char[MaxLength]));

    /// <summary>As <see cref="GetFormattedTimeSpan"/>, without allocating.</summary>
    /// <param name="buffer">Room for <see cref="MaxLength"/> characters.</param>
    public static ReadOnlySpan<char> Format(TimeSpan span, Span<char> buffer)
    {
        int length;
        if (span.Days > 0)
        {
            buffer.TryWrite($"{span.Days}d {span.Hours}h", out length);
        }
        else if (span.Hours > 0)
        {
            buffer.TryWrite($"{span.Hours}h {span.Minutes}m", out length);
        }
        else
        {
            buffer.TryWrite($"{span.Minutes}m {span.Seconds}s", out length);
        }

        return buffer[..length];
    }

    /// <summary>Formats with one unit, such as "2d", "3h" or "15m".</summary>
    public static string GetFormattedTimeSpanSimplified(TimeSpan span)
    {
        if (span.TotalDays >= 1)
        {
            return $"{(int)span.TotalDays}d";
        }

        return span.TotalHours >= 1 ? $"{(int)span.TotalHours}h" : $"{span.Minutes}m";
    }
}
