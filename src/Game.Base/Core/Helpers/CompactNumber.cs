using System.Globalization;

namespace Game.Core;

/// <summary>
/// Writes the numbers of a run, such as damage and health: short enough to be read in passing, and without allocating. Menus use
/// <see cref="BalanceFormatter"/>.
/// </summary>
public static class CompactNumber
{
    private const string Suffixes = "KMBTQ";

    /// <summary>Writes 1234 as 1.2K.</summary>
    /// <returns>The number of characters written.</returns>
    public static int Format(float value, Span<char> destination) => Format(value, destination, "0.#");

    /// <param name="shortenedFormat">Number format for values that get a suffix.</param>
    public static int Format(float value, Span<char> destination, string shortenedFormat)
    {
        int suffix = 0;
        double shortened = value;
        for (; Math.Abs(shortened) >= 999.5 && suffix < Suffixes.Length; suffix++)
        {
            shortened /= 1000;
        }

        if (!shortened.TryFormat(destination, out int length, suffix == 0 ? "0" : shortenedFormat, CultureInfo.InvariantCulture) || length >= destination.Length)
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
