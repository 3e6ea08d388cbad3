namespace Game.Core;

/// <summary>Converts durations, and writes those with small capitals. <see cref="DateUtils"/> writes the others.</summary>
public static class TimeUtils
{
    /// <summary>The length of the longest formatted time, with its tags.</summary>
    public const int MaxLength = 48;

    public static int MinutesToDays(int minutes) => minutes / 1440;

    /// <summary>Formats the two largest units, such as "12D 7H", with the unit letters scaled to the given percentage. Allocates nothing.</summary>
    /// <param name="buffer">Room for <see cref="MaxLength"/> characters.</param>
    public static ReadOnlySpan<char> TimespanToString(TimeSpan span, int timeTextPercentage, Span<char> buffer)
    {
        int length;
        if (span.TotalMinutes < 1)
        {
            buffer.TryWrite($"{span.Seconds}<size={timeTextPercentage}%>S</size>", out length);
            return buffer[..length];
        }

        var (first, second, units) = span switch
        {
            { Days: > 0 } => (span.Days, span.Hours, "DH"),
            { Hours: > 0 } => (span.Hours, span.Minutes, "HM"),
            _ => (span.Minutes, span.Seconds, "MS"),
        };
        buffer.TryWrite($"{first}<size={timeTextPercentage}%>{units[0]}</size> {second}<size={timeTextPercentage}%>{units[1]}</size>", out length);
        return buffer[..length];
    }
}
