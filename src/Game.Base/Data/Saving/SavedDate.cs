/*
 * Converts dates to text and back without a serializer. Format picks the suffix by the date's
 * kind, and Parse recognises the kind by that suffix, returning null for other text. A local date
 * goes through UTC when parsed, so it keeps its instant even if the host's zone has changed since.
 */
using System.Globalization;
using Engine;

namespace Game.Data;

/// <summary>ISO 8601 dates: a Z suffix for UTC, an offset for local time, and no suffix for an unspecified kind.</summary>
internal static class SavedDate
{
    private const string DateFormat = "yyyy-MM-dd'T'HH:mm:ss.FFFFFFF";
    private const int OffsetLength = 6;

    public static string Format(DateTime value)
    {
        string text = value.ToString(DateFormat, CultureInfo.InvariantCulture);
        // The kind is cleared so that the value counts as clock time in Time.Zone.
        return value.Kind switch
        {
            DateTimeKind.Utc => text + "Z",
            DateTimeKind.Local => text + FormatOffset(Time.Zone.GetUtcOffset(DateTime.SpecifyKind(value, DateTimeKind.Unspecified))),
            _ => text,
        };
    }

    /// <summary>Returns null if the text is not a date. An offset is converted to the host's local time.</summary>
    public static DateTime? Parse(string text)
    {
        // Neither other form ends in Z, so a failure here is final.
        if (text.EndsWith('Z'))
        {
            return TryParseDate(text[..^1], out var utc) ? DateTime.SpecifyKind(utc, DateTimeKind.Utc) : null;
        }

        if (TryParseDate(text, out var plain))
        {
            return plain;
        }

        // The length test comes first because the slices would throw on shorter text.
        if (text.Length <= OffsetLength || !TryParseDate(text[..^OffsetLength], out var local) || !TryParseOffset(text[^OffsetLength..], out var offset))
        {
            return null;
        }

        // A negative offset moves the time forward: 23:00-05:00 is 04:00 UTC on the next day.
        long ticks = Math.Clamp(local.Ticks - offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks);
        return Time.ToLocal(new DateTime(ticks, DateTimeKind.Utc));
    }

    private static bool TryParseDate(string text, out DateTime date) =>
        DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);

    private static bool TryParseOffset(string text, out TimeSpan offset)
    {
        bool parsed = TimeSpan.TryParseExact(text[1..], @"hh\:mm", CultureInfo.InvariantCulture, out offset) && text[0] is '+' or '-';
        // The pattern covers only the digits, so "-05:30" is parsed as 5:30 and then negated.
        offset = text[0] == '-' ? -offset : offset;
        return parsed;
    }

    /// <summary>
    /// The custom format writes no sign, so it is added by hand.
    /// </summary>
    private static string FormatOffset(TimeSpan offset) => (offset < TimeSpan.Zero ? "-" : "+") + offset.ToString(@"hh\:mm", CultureInfo.InvariantCulture);
}
