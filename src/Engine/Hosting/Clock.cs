namespace Engine;

/// <summary>The times of one host. <see cref="Time"/> reads them.</summary>
internal sealed class Clock(TimeProvider dates)
{
    private const float LongestFrame = 0.1f;

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double Game { get; private set; }

    public double Real { get; private set; }

    public float Scale { get; set; } = 1;

    public DateTimeOffset UtcNow => dates.GetUtcNow();

    public DateTimeOffset LocalNow => dates.GetLocalNow();

    public TimeZoneInfo Zone => dates.LocalTimeZone;

    public void Advance(float seconds)
    {
        (dates as SteppedClock)?.Advance(seconds);
        RealDelta = seconds;
        Real += seconds;
        Delta = MathF.Min(seconds, LongestFrame) * Scale;
        Game += Delta;
    }
}
