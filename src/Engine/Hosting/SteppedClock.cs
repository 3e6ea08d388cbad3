namespace Engine;

/// <summary>A simulated clock that advances with the host's frames, so that dates keep pace with a fast headless run.</summary>
public sealed class SteppedClock(DateTimeOffset start) : TimeProvider
{
    private double _seconds;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(_seconds);

    public override long GetTimestamp() => (long)(_seconds * TimestampFrequency);

    public void Advance(double by) => _seconds += by;
}
