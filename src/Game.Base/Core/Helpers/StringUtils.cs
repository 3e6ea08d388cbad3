using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Core;

/// <summary>Rich-text tags, and the placeholders in texts of tables.</summary>
public static partial class StringUtils
{
    public static string SizeByPercentage(this string text, int percentage) => RecurringText.Of($"<size={percentage}%>{text}</size>");

    public static string Bold(this string text) => $"<b>{text}</b>";

    public static string StrikeThrough(this string text) => $"<s>{text}</s>";

    /// <summary>Produces superscript despite the name; used for unit suffixes.</summary>
    public static string Subscript(this string text) => $"<sup>{text}</sup>";

    /// <summary>Returns the rich-text tag for an inline icon.</summary>
    public static string SpriteName(this string name) => RecurringText.Of($"<sprite name=\"{name}\">");

    /// <summary>Returns the tag for an inline icon tinted with the text color.</summary>
    public static string SpriteNameWithTint(this string name) => RecurringText.Of($"<sprite name=\"{name}\" tint>");

    public static string Color(this string text, string colorName) => RecurringText.Of($"<color={colorName}>{text}</color>");

    public static string Color(this string text, Color color) =>
        RecurringText.Of($"<color=#{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}>{text}</color>");

    /// <summary>Colors the text with the log category's color.</summary>
    public static string VaskLogColor(this string text, LogCategoryType category) => text.Color(VaskLogger.GetColorFromType(category));

    public static string Green(this string text) => text.Color("green");

    public static string Red(this string text) => text.Color("red");

    public static string White(this string text) => text.Color("white");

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
