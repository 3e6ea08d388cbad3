/*
 * Adds a formatter that shortens large balances with the shared suffix table and prints smaller
 * ones in full.
 */
using System.Globalization;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="BalanceFormatter"/>.</summary>
public static class FormatExtras
{
    extension(BalanceFormatter)
    {
        /// <summary>Rounds before it abbreviates, always to one decimal place.</summary>
        public static string FormatWithRounding(
            float balance, int decimalDigits, bool forceDecimalDigits = false, string prefix = "", string postFix = "")
        {
            // Rounding first lets 999.96 at one digit become 1000 and qualify for a 10^3 unit.
            double rounded = Math.Round((double)balance, decimalDigits);
            foreach (var (exponent, suffix) in BalanceFormatter.Suffixes)
            {
                double unit = Math.Pow(10, exponent);
                // The first unit that fits wins, so larger exponents must come first; infinities
                // and NaN fall through to plain output.
                if (unit <= Math.Abs(rounded) && double.IsFinite(rounded))
                {
                    return prefix + (rounded / unit).ToString("F1", CultureInfo.InvariantCulture) + suffix + postFix;
                }
            }

            return prefix + rounded.ToString(CultureInfo.InvariantCulture) + postFix;
        }
    }
}
