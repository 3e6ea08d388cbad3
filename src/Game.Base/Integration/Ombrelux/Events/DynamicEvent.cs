/*
 * Pairs a token with a condition and tests it against named numbers. Evaluate splits at "||" first
 * and then at "&&", so "&&" binds tighter, and there are no parentheses.
 */
using System.Globalization;

namespace Game.Integration;

/// <summary>An attribution token that is sent once, when its condition becomes true.</summary>
public sealed class DynamicEvent
{
    /// <summary>
    /// Longer operators come first, because the first match wins. With "&gt;" ahead of "&gt;=",
    /// "level &gt;= 10" would split into "level " and "= 10", which is no number.
    /// </summary>
    private static readonly string[] _operators = [">=", "<=", "==", "!=", ">", "<"];

    public string token = "";

    /// <summary>Such as <c>level >= 10 &amp;&amp; ltv > 0.5 || totalRewardedCount > 20</c>.</summary>
    public string condition = "";

    /// <summary>A comparison that cannot be parsed evaluates to false.</summary>
    public bool Evaluate(IReadOnlyDictionary<string, double> variables) =>
        condition.Split("||").Any(part => part.Split("&&").All(comparison => EvaluateComparison(comparison, variables)));

    private static bool EvaluateComparison(string comparison, IReadOnlyDictionary<string, double> variables)
    {
        string? op = _operators.FirstOrDefault(comparison.Contains);
        return op != null && comparison.Split(op) is [var left, var right] &&
            ParseOperand(left, variables) is { } a && ParseOperand(right, variables) is { } b && op switch
            {
                ">=" => a >= b,
                "<=" => a <= b,
                "==" => a == b,
                "!=" => a != b,
                ">" => a > b,
                _ => a < b,
            };
    }

    /// <summary>
    /// Looks for a variable first, then reads a number with a decimal point. An unknown name gives
    /// null, which makes even a "!=" comparison false.
    /// </summary>
    private static double? ParseOperand(string operand, IReadOnlyDictionary<string, double> variables)
    {
        operand = operand.Trim();
        return variables.TryGetValue(operand, out double value) || double.TryParse(operand, CultureInfo.InvariantCulture, out value) ? value : null;
    }
}
