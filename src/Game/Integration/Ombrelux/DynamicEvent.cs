/*
 * Evaluates a text condition against named numbers. The text is cut at || first and at && within
 * each piece, so && binds tighter, and parentheses aren't understood. Each comparison is then cut
 * at its sign and both sides are read as numbers.
 */
using System.Globalization;

namespace Game;

/// <summary>A token that is sent once, when its condition comes true.</summary>
public sealed class DynamicEvent
{
    /// <summary>
    /// Longer signs stand first because the first match wins: with "&gt;" ahead, "level &gt;= 10"
    /// would leave "= 10", which is no number.
    /// </summary>
    private static readonly string[] _comparisons = [">=", "<=", "==", "!=", ">", "<"];

    public string token = "";

    /// <summary>Such as <c>level >= 10 &amp;&amp; ltv > 0.5 || totalRewardedCount > 20</c>.</summary>
    public string condition = "";

    /// <summary>False too for what can't be understood.</summary>
    public bool IsTrue(IReadOnlyDictionary<string, double> variables) =>
        condition.Split("||").Any(part => part.Split("&&").All(comparison => Holds(comparison, variables)));

    private static bool Holds(string comparison, IReadOnlyDictionary<string, double> variables)
    {
        string? sign = _comparisons.FirstOrDefault(comparison.Contains);
        // Exactly two readable sides are needed: "1 < level < 5" is false, and so is "!=" with an
        // unknown name.
        return sign != null && comparison.Split(sign) is [var left, var right] &&
            Read(left, variables) is { } a && Read(right, variables) is { } b && sign switch
            {
                ">=" => a >= b,
                "<=" => a <= b,
                "==" => a == b,
                "!=" => a != b,
                ">" => a > b,
                _ => a < b,
            };
    }

    private static double? Read(string word, IReadOnlyDictionary<string, double> variables)
    {
        word = word.Trim();
        return variables.TryGetValue(word, out double value) || double.TryParse(word, CultureInfo.InvariantCulture, out value) ? value : null;
    }
}
