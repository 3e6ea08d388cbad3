using System.Globalization;
using System.Numerics;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="ClipboardExtension"/>.</summary>
public static class ClipboardExtras
{
    extension(ClipboardExtension)
    {
        /// <summary>Parses a string such as "(1.5, -2)".</summary>
        /// <exception cref="FormatException">The string does not contain two numbers.</exception>
        public static Vector2 Vector2FromString(string text)
        {
            string[] parts = text.Replace("(", "").Replace(")", "").Split(',');
            return parts.Length >= 2
                ? new(float.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture))
                : throw new FormatException($"'{text}' is not a pair of numbers.");
        }
    }
}
