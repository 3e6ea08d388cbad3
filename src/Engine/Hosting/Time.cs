namespace Engine;

/// <summary>The clock. Game time is scaled and drives waits, tweens, clips and effects; real time never stops.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Host.Current.Clock.Delta;

    public static float RealDelta => Host.Current.Clock.RealDelta;

    public static double Game => Host.Current.Clock.Game;

    /// <summary>Seconds since the host began.</summary>
    public static double Real => Host.Current.Clock.Real;

    /// <summary>How fast the game's time runs: 0 stands still.</summary>
    public static float Scale
    {
        get => Host.Current.Clock.Scale;
        set => Host.Current.Clock.Scale = value;
    }

    public static DateTimeOffset UtcNow => Host.Current.Clock.UtcNow;

    public static DateTimeOffset LocalNow => Host.Current.Clock.LocalNow;

    /// <summary>The clock's time zone. <see cref="DateTime.ToLocalTime"/> knows only the machine's.</summary>
    public static TimeZoneInfo Zone => Host.Current.Clock.Zone;

    /// <summary>A UTC date in the clock's time zone.</summary>
    public static DateTime ToLocal(DateTime date) => date.Kind == DateTimeKind.Local
        ? date
        : Shift(date, Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Utc)), DateTimeKind.Local);

    /// <summary>A local date, or one of no known zone, in UTC.</summary>
    public static DateTime ToUtc(DateTime date) => date.Kind == DateTimeKind.Utc
        ? date
        : Shift(date, -Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Unspecified)), DateTimeKind.Utc);

    // The first and the last date of all stay within the calendar.
    private static DateTime Shift(DateTime date, TimeSpan by, DateTimeKind kind) =>
        new(Math.Clamp(date.Ticks + by.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), kind);
}
