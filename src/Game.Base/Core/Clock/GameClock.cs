using Engine;

namespace Game.Core;

/// <summary>
/// The clock of all rules: <see cref="Now"/> tells how long ago something was, <see cref="Today"/> which day it is.
/// Setting the device's clock stops or repeats neither; see <see cref="DeviceTimeService"/>.
/// </summary>
public static class GameClock
{
    /// <summary>Raised at most once a second with <see cref="Now"/>, for rules that run out or refill.</summary>
    public static event Action<DateTime> OnTimeUpdate
    {
        add => Service.OnTimeUpdate += value;
        remove => AppManager.RemoveListener(value);
    }

    /// <summary>In UTC. Saved dates are taken from it and compared with it, never with the device's own clock.</summary>
    public static DateTime Now => Service.GetTimeUtc;

    /// <summary>In UTC, for what begins on a day of the calendar.</summary>
    public static DateTime Calendar => Service.CalendarUtc;

    /// <summary>The local date. Its kind is unspecified, so that changing time zones cannot repeat a day.</summary>
    public static DateTime Today => DateTime.SpecifyKind(Time.ToLocal(Calendar).Date, DateTimeKind.Unspecified);

    public static TimeSpan UntilMidnight => Service.GetTimeSpanUntilMidnightLocal();

    private static ITimeService Service => AppManager.Instance.TimeService;

    /// <summary>Replaces a saved date that is later than now, as an older version left it when the clock was set back.</summary>
    public static void PullBack(ref DateTime date)
    {
        var now = Now;
        date = date > now ? now : date;
    }

    /// <summary>For what is new each day. The saved day becomes today.</summary>
    /// <returns>True if another day has begun since the saved one.</returns>
    public static bool TryBeginDay(ref DateTime day)
    {
        bool isNew = day.Date < Today;
        day = isNew ? Today : day;
        return isNew;
    }

    /// <summary>
    /// Sets a saved day that lies too far ahead to today. Tomorrow is left alone: after a flight west or a small correction of the
    /// clock, that day has already begun once and must not begin again.
    /// </summary>
    /// <returns>True if the day was changed.</returns>
    public static bool TryPullBackDay(ref DateTime day)
    {
        bool isTooFar = day.Date > Today.AddDays(1);
        day = isTooFar ? Today : day;
        return isTooFar;
    }
}
