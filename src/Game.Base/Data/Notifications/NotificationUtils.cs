using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Checks that a notification's time is in the future.</summary>
public static class NotificationUtils
{
    /// <summary>Returns true if the interval is at least one second.</summary>
    public static bool ValidateTimeInterval(TimeSpan interval) => (long)interval.TotalSeconds > 0;

    /// <param name="dateTime">In local time.</param>
    public static bool ValidateDateTime(DateTime dateTime, ITimeService timeService) => dateTime > Time.ToLocal(timeService.GetTimeUtc);

    public static bool ValidateNotifityTime(DateTime notifyTime, TimeSpan interval, ITimeService timeService) =>
        ValidateDateTime(notifyTime, timeService) || ValidateTimeInterval(interval);
}
