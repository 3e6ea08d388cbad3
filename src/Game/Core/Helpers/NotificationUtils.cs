using Engine;

namespace Game;

/// <summary>Whether a notification's time is still to come.</summary>
public static class NotificationUtils
{
    /// <summary>At least one whole second.</summary>
    public static bool ValidateTimeInterval(TimeSpan interval) => (long)interval.TotalSeconds > 0;

    /// <param name="dateTime">A local time.</param>
    public static bool ValidateDateTime(DateTime dateTime, ITimeService timeService) => dateTime > Time.ToLocal(timeService.GetTimeUtc);

    public static bool ValidateNotifityTime(DateTime notifyTime, TimeSpan interval, ITimeService timeService) =>
        ValidateDateTime(notifyTime, timeService) || ValidateTimeInterval(interval);
}
