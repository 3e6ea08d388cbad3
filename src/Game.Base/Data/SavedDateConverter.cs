/*
 * Reads saved dates for Json.NET and formats dates as text. The serializer uses it for reading
 * only, since CanWrite is false; Format is called directly. ReadJson tries the UTC, unspecified
 * and offset forms in turn and throws if none fits. It needs the reader to deliver dates as
 * strings, which DateParseHandling.None ensures.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>ISO 8601 dates: a Z suffix for UTC, an offset for local time, and no suffix for an unspecified kind.</summary>
internal sealed class SavedDateConverter : JsonConverter<DateTime>
{
    /// <summary>
    /// The F digits drop trailing zeros, and the point too if nothing follows: half a second gives
    /// ".5", a whole second nothing.
    /// </summary>
    private const string DateFormat = "yyyy-MM-dd'T'HH:mm:ss.FFFFFFF";
    private const int OffsetLength = 6;

    public override bool CanWrite => false;

    public static string Format(DateTime value)
    {
        string text = value.ToString(DateFormat, CultureInfo.InvariantCulture);
        return value.Kind switch
        {
            DateTimeKind.Utc => text + "Z",
            DateTimeKind.Local => text + FormatOffset(Time.Zone.GetUtcOffset(DateTime.SpecifyKind(value, DateTimeKind.Unspecified))),
            _ => text,
        };
    }

    public override void WriteJson(JsonWriter writer, DateTime value, JsonSerializer serializer) => throw new NotSupportedException();

    public override DateTime ReadJson(JsonReader reader, Type objectType, DateTime existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.Value is string text)
        {
            if (text.EndsWith('Z') && TryParseDate(text[..^1], out var utc))
            {
                return DateTime.SpecifyKind(utc, DateTimeKind.Utc);
            }

            if (TryParseDate(text, out var plain))
            {
                return plain;
            }

            if (text.Length > OffsetLength && TryParseDate(text[..^OffsetLength], out var local) && TryParseOffset(text[^OffsetLength..], out var offset))
            {
                // Local time minus offset is UTC: 12:00+02:00 becomes 10:00. The clamp keeps dates
                // at either end of the range from making the constructor throw.
                long ticks = Math.Clamp(local.Ticks - offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks);
                return Time.ToLocal(new DateTime(ticks, DateTimeKind.Utc));
            }
        }

        // JSON null ends here too, because its reader value is not a string.
        throw new JsonSerializationException($"'{reader.Value}' at {reader.Path} is not a valid date.");
    }

    private static bool TryParseDate(string text, out DateTime date) =>
        DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);

    private static bool TryParseOffset(string text, out TimeSpan offset)
    {
        // ReadJson passes exactly six characters, so the sign and the slice exist.
        bool parsed = TimeSpan.TryParseExact(text[1..], @"hh\:mm", CultureInfo.InvariantCulture, out offset) && text[0] is '+' or '-';
        offset = text[0] == '-' ? -offset : offset;
        return parsed;
    }

    private static string FormatOffset(TimeSpan offset) => (offset < TimeSpan.Zero ? "-" : "+") + offset.ToString(@"hh\:mm", CultureInfo.InvariantCulture);
}
