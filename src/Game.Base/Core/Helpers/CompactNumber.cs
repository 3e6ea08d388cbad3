using System.Globalization;

namespace Game.Core;

/// <summary>
/// Writes the numbers of a run, such as damage and health: short enough to be read in passing, and without allocating. Menus use
/// <see cref="BalanceFormatter"/>.
/// </summary>
public static class CompactNumber
{
    private const string Suffixes = "KMBTQ";
    private const float MaxWrittenOut = 10_000, MaxThousands = 1_000_000;

    /// <summary>Writes 1234 as 1.2K.</summary>
    /// <returns>The number of characters written.</returns>
    public static int Format(float value, Span<char> destination) => Format(value, destination, "0.#");

    /// <param name="shortenedFormat">Number format for values that get a suffix.</param>
    /// <param name="largest">
    /// The largest of the numbers that stand together: they share its unit, so that they can be compared. Beside thousands, however, a value
    /// below 10,000 is written out, because "0.4K" looks like next to nothing. A single number can pass itself to be written out like that.
    /// </param>
    public static int Format(float value, Span<char> destination, string shortenedFormat, float largest = 0)
    {
        int suffix = 0;
        double shortened = value;
        double scale = value < MaxWrittenOut && largest is > 0 and < MaxThousands ? 0 : Math.Max(Math.Abs(value), largest);
        for (; scale >= 999.5 && suffix < Suffixes.Length; suffix++)
        {
            scale /= 1000;
            shortened /= 1000;
        }

        if (value > 0 && suffix > 0)
        {
            shortened = Math.Max(shortened, 0.1); // there is still something left
        }

        string format = suffix == 0 || Math.Abs(shortened) >= 99.95 ? "0" : shortenedFormat; // three digits can be read in passing
        if (!shortened.TryFormat(destination, out int length, format, CultureInfo.InvariantCulture) || length >= destination.Length)
        {
            return 0;
        }

        if (suffix > 0)
        {
            destination[length++] = Suffixes[suffix - 1];
        }

        return length;
    }
}
