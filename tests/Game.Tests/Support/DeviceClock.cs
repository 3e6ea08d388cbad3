namespace Game.Tests;

/// <summary>The clock of the player's device: the true time plus an error, which its stopwatch doesn't have.</summary>
internal sealed class DeviceClock(TimeProvider time) : TimeProvider
{
    public TimeSpan Error { get; set; }

    public override TimeZoneInfo LocalTimeZone => time.LocalTimeZone;

    public override long TimestampFrequency => time.TimestampFrequency;

    public override DateTimeOffset GetUtcNow() => time.GetUtcNow() + Error;

    public override long GetTimestamp() => time.GetTimestamp();
}
