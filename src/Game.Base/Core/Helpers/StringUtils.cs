using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Core;

/// <summary>Rich-text tags, byte size formatting and template substitution.</summary>
public static partial class StringUtils
{
    public static string Size(this string text, int size) => $"<size={size}>{text}</size>";

    public static string SizeByPercentage(this string text, int percentage) => $"<size={percentage}%>{text}</size>";

    public static string Bold(this string text) => $"<b>{text}</b>";

    public static string Italic(this string text) => $"<i>{text}</i>";

    public static string StrikeThrough(this string text) => $"<s>{text}</s>";

    /// <summary>Produces superscript despite the name; used for unit suffixes.</summary>
    public static string Subscript(this string text) => $"<sup>{text}</sup>";

    /// <summary>Returns the rich-text tag for an inline icon.</summary>
    public static string SpriteName(this string name) => $"<sprite name=\"{name}\">";

    /// <summary>Returns the tag for an inline icon tinted with the text color.</summary>
    public static string SpriteNameWithTint(this string name) => $"<sprite name=\"{name}\" tint>";

    public static string Color(this string text, string colorName) => $"<color={colorName}>{text}</color>";

    public static string Color(this string text, Color color) =>
        $"<color=#{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}>{text}</color>";

    /// <summary>Colors the text with the log category's color.</summary>
    public static string VaskLogColor(this string text, LogCategoryType category) => text.Color(VaskLogger.GetColorFromType(category));

    public static string Aqua(this string text) => text.Color("aqua");

    public static string Black(this string text) => text.Color("black");

    public static string Blue(this string text) => text.Color("blue");

    public static string Brown(this string text) => text.Color("brown");

    public static string Cyan(this string text) => text.Color("cyan");

    public static string DarkBlue(this string text) => text.Color("darkblue");

    public static string Fuchsia(this string text) => text.Color("fuchsia");

    public static string Green(this string text) => text.Color("green");

    public static string Grey(this string text) => text.Color("grey");

    public static string LightBlue(this string text) => text.Color("lightblue");

    public static string Lime(this string text) => text.Color("lime");

    public static string Magenta(this string text) => text.Color("magenta");

    public static string Maroon(this string text) => text.Color("maroon");

    public static string Navy(this string text) => text.Color("navy");

    public static string Olive(this string text) => text.Color("olive");

    public static string Orange(this string text) => text.Color("orange");

    public static string Purple(this string text) => text.Color("purple");

    public static string Red(this string text) => text.Color("red");

    public static string Silver(this string text) => text.Color("silver");

    public static string Teal(this string text) => text.Color("teal");

    public static string White(this string text) => text.Color("white");

    public static string Yellow(this string text) => text.Color("yellow");

    /// <summary>Formats a byte count as B, KB, MB or GB.</summary>
    public static string FormatSize(ulong size) => size switch
    {
        < 1UL << 10 => string.Create(CultureInfo.InvariantCulture, $"{size} B"),
        < 1UL << 20 => string.Create(CultureInfo.InvariantCulture, $"{size / 1024.0:F2} KB"),
        < 1UL << 30 => string.Create(CultureInfo.InvariantCulture, $"{size / 1048576.0:F2} MB"),
        _ => string.Create(CultureInfo.InvariantCulture, $"{size / 1073741824.0:F2} GB"),
    };

    /// <summary>Replaces each &lt;field: name&gt; or &lt;f: name&gt; with the value of that field of the object.</summary>
    public static string ReplaceFieldsWithValues(object obj, string input) => string.IsNullOrEmpty(input)
        ? input
        : FieldReferenceRegex().Replace(input, match =>
            ReflectionUtils.GetFieldValue(obj, match.Groups[2].Value) is { } value
                ? Convert.ToString(value, CultureInfo.InvariantCulture)!
                : match.Value);

    [GeneratedRegex(@"(?i)<\s*(field|f):\s*(\w+)\s*>")]
    private static partial Regex FieldReferenceRegex();

    private static byte ToByte(float channel) => (byte)(int)(channel * 255);
}
