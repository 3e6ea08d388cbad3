using System.Globalization;
using Engine;

namespace Game.Core;

/// <summary>Formats amounts for display: 12.34K instead of 12340.</summary>
public static class BalanceFormatter
{
    public const string Undefined = "undefined";

    internal static readonly (int Exponent, string Suffix)[] Suffixes = [(15, "Q"), (12, "T"), (9, "B"), (6, "M"), (3, "K")];

    public static string Format(
        float balance, int decimalDigits = 0, bool forceDecimalDigits = false, string prefix = "", string postFix = "") =>
        Write(balance, FormatOf(decimalDigits, forceDecimalDigits), prefix, postFix);

    /// <summary>Whole numbers below 1,000, one decimal place from there on.</summary>
    public static string FormatAmount(float amount, string prefix = "") => Format(amount, amount >= 1000 ? 1 : 0, prefix: prefix);

    /// <summary>Uses fewer decimal places for larger amounts.</summary>
    public static string FormatCurrency(float balance, string prefix = "", string postFix = "") =>
        Write(balance, CurrencyFormatOf(balance), prefix, postFix);

    /// <summary>Progress towards a price, as in "3/10". It leaves out a part of a key, which opens nothing.</summary>
    public static string FormatFraction(float owned, float needed) => RecurringText.Of($"{FormatCurrency(MathF.Floor(owned))}/{FormatCurrency(needed)}");

    /// <summary>Like <see cref="FormatCurrency"/>, but writes into a label without allocating, for running counters.</summary>
    public static void WriteCurrency(Label label, float balance, string postFix = "")
    {
        string format = CurrencyFormatOf(balance);
        var (shortened, suffix) = Shorten(balance, format);
        var text = new LabelTextHandler(0, 2, label);
        text.AppendFormatted(shortened, format);
        text.AppendFormatted(suffix);
        text.AppendFormatted(postFix);
        label.Write(ref text);
    }

    /// <summary>A fraction as "+12.3%".</summary>
    public static string FormatBonus(float value) => FormatUpgradeValue(value, StatModifierType.Percentage, 1, prefix: "+");

    public static string FormatUpgradeValue(
        float value,
        StatModifierType type,
        int percentageDecimalDigits = 0,
        bool forcePercentageDecimalDigits = false,
        bool undefinedUnderEqualZero = false,
        string prefix = "")
    {
        if (value <= 0 && undefinedUnderEqualZero)
        {
            return Undefined;
        }

        return type switch
        {
            StatModifierType.Percentage => Format(value * 100, percentageDecimalDigits, forcePercentageDecimalDigits, prefix, "%"),
            StatModifierType.Constant => Format(value, 1, prefix: prefix),
            StatModifierType.Multiplier => Format(value, 3, prefix: prefix),
            _ => Undefined,
        };
    }

    private static string FormatOf(int digits, bool isForced) =>
        digits == 0 || isForced ? RecurringText.Of($"F{digits}") : RecurringText.Of($"0.{OptionalDigits(digits)}");

    private static ReadOnlySpan<char> OptionalDigits(int count) => "##########".AsSpan(0, count);

    private static string CurrencyFormatOf(float balance) => balance < 1000 ? "F0" : balance < 100_000 ? "0.##" : "0.#";

    private static string Write(float balance, string format, string prefix, string postFix)
    {
        var (shortened, suffix) = Shorten(balance, format);
        Span<char> digits = stackalloc char[128];
        shortened.TryFormat(digits, out int length, format, CultureInfo.InvariantCulture);
        return RecurringText.Of($"{prefix}{digits[..length]}{suffix}{postFix}");
    }

    /// <summary>Rounding can carry into the next unit: 999,960 is 1M, not 1000K.</summary>
    private static (double Shortened, string Suffix) Shorten(float balance, string format)
    {
        if (float.IsFinite(balance) && balance > 0)
        {
            int decimals = format[0] == 'F' ? format[1] - '0' : format.Length - 2;
            foreach (var (exponent, suffix) in Suffixes)
            {
                if (Math.Round(balance / Math.Pow(10, exponent - 3), decimals) >= 1000)
                {
                    return (balance / Math.Pow(10, exponent), suffix);
                }
            }
        }

        return (balance, "");
    }
}
