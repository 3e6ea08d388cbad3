using System.Globalization;
using Engine;

namespace Game.Core;

/// <summary>Sets up floating damage numbers: preloads their glyphs and abbreviates large values.</summary>
public sealed class DamageNumbersManager : Singleton<DamageNumbersManager>
{
    private const string Glyphs = "0123456789.-+xKMBTQ";
    private const string Suffixes = "KMBTQ";
    private const float MaxWrittenOut = 10_000, MaxThousands = 1_000_000;

    public void Init()
    {
        Font.Default.Measure(Glyphs); // rasterizes the glyphs now to avoid a hitch on the first hit
        FloatingTexts.Formatter = Format;
    }

    /// <summary>Formats 1234 as 1.2K without allocating. Returns the number of characters written.</summary>
    internal static int Format(float value, Span<char> destination) => Format(value, destination, "0.#");

    /// <param name="shortenedFormat">Number format for values that get a suffix.</param>
    /// <param name="largest">
    /// Gives the unit, so that numbers that stand together can be compared; 0 for the shortest text. Otherwise a value below 10,000 is written
    /// out beside thousands, because "0.4K" looks like next to nothing. A number that stands alone can pass itself for that.
    /// </param>
    internal static int Format(float value, Span<char> destination, string shortenedFormat, float largest = 0)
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
