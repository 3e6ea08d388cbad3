using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="DateUtils"/>. Comparisons ignore <see cref="DateTime.Kind"/>, so both dates must be in the same time zone.</summary>
public static class DateExtras
{
    extension(DateUtils)
    {
        public static double SECONDS_IN_24_HOURS => 86400;

        public static double SECONDS_IN_12_HOURS => 43200;

        public static double SECONDS_IN_6_HOURS => 21600;

        public static double SECONDS_IN_3_HOURS => 10800;

        public static double SECONDS_IN_15_MINUTES => 900;

        public static double GetTimeDifferenceBetweenDatesInSeconds(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalSeconds;

        public static double GetTimeDifferenceBetweenDatesInHours(DateTime date1, DateTime date2) => (date1 - date2).Duration().TotalHours;

        public static bool IsDifferenceGreaterThan24Hours(DateTime date1, DateTime date2) =>
            DateUtils.GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > DateUtils.SECONDS_IN_24_HOURS;

        public static bool IsDifferenceGreaterThanTargetHours(DateTime date1, DateTime date2, double targetHours) =>
            DateUtils.GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetHours * 3600;

        public static bool IsDifferenceGreaterThanTargetMinutes(DateTime date1, DateTime date2, double targetMinutes) =>
            DateUtils.GetTimeDifferenceBetweenDatesInSeconds(date1, date2) > targetMinutes * 60;

        /// <summary>Returns <paramref name="endTime"/> with the <see cref="DateTime.Kind"/> of <paramref name="currentTime"/>.</summary>
        public static DateTime GetDateTimeBetween(DateTime currentTime, DateTime endTime) => currentTime + (endTime - currentTime);

        /// <summary>The start is inclusive, the end exclusive.</summary>
        public static bool IsBetweenPeriod(DateTime currentTime, DateTime startTime, TimeSpan periodDuration) =>
            startTime <= currentTime && currentTime < startTime + periodDuration;

        /// <summary>Returns false only during the inactive period that follows the active one. Durations are in seconds.</summary>
        public static bool IsBetweenActivePeriod(DateTime activationTime, double activeDuration, double inactiveDuration)
        {
            var pause = activationTime.AddSeconds(activeDuration);
            return !DateUtils.IsBetweenPeriod(GameClock.Now, pause, TimeSpan.FromSeconds(inactiveDuration));
        }

        public static bool IsCountdownCompleted(DateTime activationTime, double countdownInSec) => new Countdown(activationTime, countdownInSec).IsOver;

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
}
