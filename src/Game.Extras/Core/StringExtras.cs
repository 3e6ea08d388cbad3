/*
 * Formats byte counts and wraps text in rich-text tags. The helpers return new strings and can be
 * chained, with the last call giving the outermost tag. The color helpers differ only in the color
 * name they pass to Color.
 */
using System.Globalization;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="StringUtils"/>.</summary>
public static class StringExtras
{
    /// <summary>
    /// Units change at powers of 1024 and the first matching arm wins: 1023 gives "1023 B", 1024
    /// gives "1.00 KB" and 1536 gives "1.50 KB". The last arm has no upper limit, so 1024 GB is
    /// still shown in GB. The invariant culture keeps the decimal separator a dot on every system.
    /// </summary>
    extension(StringUtils)
    {
        /// <summary>Formats a byte count as B, KB, MB or GB.</summary>
        public static string FormatSize(ulong size) => size switch
        {
            < 1UL << 10 => string.Create(CultureInfo.InvariantCulture, $"{size} B"),
            < 1UL << 20 => string.Create(CultureInfo.InvariantCulture, $"{size / 1024.0:F2} KB"),
            < 1UL << 30 => string.Create(CultureInfo.InvariantCulture, $"{size / 1048576.0:F2} MB"),
            _ => string.Create(CultureInfo.InvariantCulture, $"{size / 1073741824.0:F2} GB"),
        };
    }

    /// <summary>
    /// The text is inserted unchanged, so tags already in it stay in effect: Italic() followed by
    /// Size(20) puts the italic tag inside the size tag.
    /// </summary>
    public static string Size(this string text, int size) => $"<size={size}>{text}</size>";

    public static string Italic(this string text) => $"<i>{text}</i>";

    public static string Aqua(this string text) => text.Color("aqua");

    public static string Black(this string text) => text.Color("black");

    public static string Blue(this string text) => text.Color("blue");

    public static string Brown(this string text) => text.Color("brown");

    public static string Cyan(this string text) => text.Color("cyan");

    public static string DarkBlue(this string text) => text.Color("darkblue");

    public static string Fuchsia(this string text) => text.Color("fuchsia");

    public static string Grey(this string text) => text.Color("grey");

    public static string LightBlue(this string text) => text.Color("lightblue");

    public static string Lime(this string text) => text.Color("lime");

    public static string Magenta(this string text) => text.Color("magenta");

    public static string Maroon(this string text) => text.Color("maroon");

    public static string Navy(this string text) => text.Color("navy");

    public static string Olive(this string text) => text.Color("olive");

    public static string Orange(this string text) => text.Color("orange");

    public static string Purple(this string text) => text.Color("purple");

    public static string Silver(this string text) => text.Color("silver");

    public static string Teal(this string text) => text.Color("teal");

    public static string Yellow(this string text) => text.Color("yellow");
}
