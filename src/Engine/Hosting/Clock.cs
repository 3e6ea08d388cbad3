namespace Engine;

/// <summary>The frame times and dates of one host, exposed through <see cref="Time"/>.</summary>
internal sealed class Clock(TimeProvider timeProvider)
{
    private const float MaxDeltaSeconds = 0.1f;

    private readonly long _start = timeProvider.GetTimestamp();

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double GameTime { get; private set; }

    public double RealTime { get; private set; }

    public float Scale { get; set; } = 1;

    public TimeSpan DateOffset { get; set; }

    public DateTimeOffset UtcNow => timeProvider.GetUtcNow() + DateOffset;

    public DateTimeOffset LocalNow => TimeZoneInfo.ConvertTime(UtcNow, Zone);

    public TimeSpan Uptime => timeProvider.GetElapsedTime(_start) + DateOffset;

    public TimeZoneInfo Zone => timeProvider.LocalTimeZone;

    public void Advance(float seconds)
    {
        (timeProvider as SteppedClock)?.Advance(seconds);
        RealDelta = seconds;
        RealTime += seconds;
        Delta = MathF.Min(seconds, MaxDeltaSeconds) * MathF.Min(Scale, 1);
        GameTime += Delta;
    }

    /// <summary>Advances only the game time, by as much as the frame did.</summary>
    public void Repeat()
    {
        RealDelta = 0;
        GameTime += Delta;
    }
}
