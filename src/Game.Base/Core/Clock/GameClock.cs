using Engine;

namespace Game.Core;

/// <summary>The clock of all rules. A saved time can lie in its future after the device's clock was set back; it then counts as now.</summary>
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

    /// <summary>The local date. Its kind is unspecified, so that changing time zones cannot repeat a day.</summary>
    public static DateTime Today => DateTime.SpecifyKind(Time.ToLocal(Now).Date, DateTimeKind.Unspecified);

    /// <summary>True while the date is older than the game, as after an empty battery. It will be corrected, so what was bought must not end meanwhile.</summary>
    public static bool HasLostDate => Now.Year < 2025;

    public static TimeSpan UntilMidnight => Service.GetTimeSpanUntilMidnightLocal();

    private static ITimeService Service => AppManager.Instance.TimeService;

    /// <summary>Replaces a saved date that is later than now, but not while <see cref="HasLostDate"/>.</summary>
    public static void PullBack(ref DateTime date)
    {
        var now = Now;
        date = date > now && !HasLostDate ? now : date;
    }

    /// <summary>For what is new each day. The saved day becomes today.</summary>
    /// <returns>True if another day has begun since the saved one.</returns>
    public static bool TryBeginDay(ref DateTime day)
    {
        bool isNew = day.Date < Today;
        day = isNew ? Today : day;
        return isNew;
    }

    /// <summary>Sets a saved day in the future to today, which then counts as begun.</summary>
    /// <returns>True if the day was changed.</returns>
    public static bool TryPullBackDay(ref DateTime day)
    {
        bool isAhead = day.Date > Today;
        day = isAhead ? Today : day;
        return isAhead;
    }
}
