using Engine;

namespace Game.Core;

/// <summary>The clock of all rules: <see cref="Now"/> tells how long ago something was, <see cref="Today"/> which day it is.</summary>
public static class GameClock
{
    /// <summary>In UTC. Saved dates are taken from it and compared with it, never with the device's own clock.</summary>
    public static DateTime Now => Service.GetTimeUtc;

    /// <summary>The local date. Its kind is unspecified, so that changing time zones cannot repeat a day.</summary>
    public static DateTime Today => DateTime.SpecifyKind(Time.ToLocal(Now).Date, DateTimeKind.Unspecified);

    public static TimeSpan UntilMidnight => Service.GetTimeSpanUntilMidnightLocal();

    private static ITimeService Service => AppManager.Instance.TimeService;
}
