namespace Engine;

/// <summary>Dates that move on with the frames of a host: a hundred levels a minute also make the days pass.</summary>
public sealed class SteppedClock(DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    private double seconds;

    public override TimeZoneInfo LocalTimeZone { get; } = zone ?? TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(seconds);

    public void Advance(double by) => seconds += by;
}
