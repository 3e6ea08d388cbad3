namespace Engine;

/// <summary>Frame times and dates. Game time is scaled and drives waits, tweens, animations and effects; real time is unscaled.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Host.Current.Clock.Delta;

    public static float RealDelta => Host.Current.Clock.RealDelta;

    public static double Game => Host.Current.Clock.GameTime;

    /// <summary>Unscaled seconds since the host started.</summary>
    public static double Real => Host.Current.Clock.RealTime;

    /// <summary>
    /// The speed of game time: 1 is normal, 0 is paused. Above 1, some frames run several updates of the usual length, so that the game
    /// goes exactly as it would more slowly.
    /// </summary>
    public static float Scale
    {
        get => Host.Current.Clock.Scale;
        set => Host.Current.Clock.Scale = value;
    }

    /// <summary>Added to every date and to <see cref="Uptime"/> until the host ends. Tools raise it to skip hours or days; frame times are not affected.</summary>
    public static TimeSpan DateOffset
    {
        get => Host.Current.Clock.DateOffset;
        set => Host.Current.Clock.DateOffset = value;
    }

    public static DateTimeOffset UtcNow => Host.Current.Clock.UtcNow;

    public static DateTimeOffset LocalNow => Host.Current.Clock.LocalNow;

    /// <summary>The time since the host started, by a stopwatch that also runs while the computer sleeps. Setting the computer's date doesn't affect it.</summary>
    public static TimeSpan Uptime => Host.Current.Clock.Uptime;

    /// <summary>The host's time zone. Use it instead of <see cref="DateTime.ToLocalTime"/>, which always uses the machine's.</summary>
    public static TimeZoneInfo Zone => Host.Current.Clock.Zone;

    /// <summary>Converts a UTC date to the host's time zone.</summary>
    public static DateTime ToLocal(DateTime date) => date.Kind == DateTimeKind.Local
        ? date
        : Shift(date, Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Utc)), DateTimeKind.Local);

    /// <summary>Converts a local or unspecified date to UTC.</summary>
    public static DateTime ToUtc(DateTime date) => date.Kind == DateTimeKind.Utc
        ? date
        : Shift(date, -Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Unspecified)), DateTimeKind.Utc);

    // Clamped so that DateTime.MinValue and MaxValue don't overflow.
    private static DateTime Shift(DateTime date, TimeSpan offset, DateTimeKind kind) =>
        new(Math.Clamp(date.Ticks + offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), kind);
}
