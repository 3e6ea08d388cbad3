namespace Game.Core;

/// <summary>Writes how long something takes or lasts.</summary>
public static class DateUtils
{
    /// <summary>The length of the longest formatted time.</summary>
    public const int MaxLength = 16;

    /// <summary>Formats with two units, such as "2d 3h", "3h 15m" or "15m 20s".</summary>
    public static string GetFormattedTimeSpan(TimeSpan span) => new(Format(span, stackalloc char[MaxLength]));

    /// <summary>As <see cref="GetFormattedTimeSpan"/>, without allocating.</summary>
    /// <param name="buffer">Room for <see cref="MaxLength"/> characters.</param>
    public static ReadOnlySpan<char> Format(TimeSpan span, Span<char> buffer)
    {
        int length;
        if (span.Days > 0)
        {
            buffer.TryWrite($"{span.Days}d {span.Hours}h", out length);
        }
        else if (span.Hours > 0)
        {
            buffer.TryWrite($"{span.Hours}h {span.Minutes}m", out length);
        }
        else
        {
            buffer.TryWrite($"{span.Minutes}m {span.Seconds}s", out length);
        }

        return buffer[..length];
    }
}
