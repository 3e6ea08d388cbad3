using System.Globalization;
using Engine;

namespace Game;

/// <summary>Prepares the numbers that rise over whoever is hit: their letters, and how large amounts are shortened.</summary>
public sealed class DamageNumbersManager : Singleton<DamageNumbersManager>
{
    private const string Letters = "0123456789.-+xKMBTQ";
    private const string Suffixes = "KMBTQ";

    public void Init()
    {
        Font.Standard.Measure(Letters); // drawn now, so that the first hit doesn't have to wait for them
        FloatingTexts.Numbers = Write;
    }

    /// <summary>1.2K for 1234, without making a text: there are many of them in a run.</summary>
    internal static int Write(float value, Span<char> room) => Write(value, room, "0.#");

    /// <param name="shortenedFormat">For what is followed by a letter.</param>
    internal static int Write(float value, Span<char> room, string shortenedFormat)
    {
        int suffix = 0;
        double shortened = value;
        for (; Math.Abs(shortened) >= 999.5 && suffix < Suffixes.Length; suffix++)
        {
            shortened /= 1000;
        }

        string format = suffix == 0 ? "0" : shortenedFormat;
        if (!shortened.TryFormat(room, out int length, format, CultureInfo.InvariantCulture) || length >= room.Length)
        {
            return 0;
        }

        if (suffix > 0)
        {
            room[length++] = Suffixes[suffix - 1];
        }

        return length;
    }
}
