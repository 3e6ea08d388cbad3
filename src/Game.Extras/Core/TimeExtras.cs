using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="TimeUtils"/>.</summary>
public static class TimeExtras
{
    extension(TimeUtils)
    {
        /// <summary>Unix time in seconds.</summary>
        public static int Timestamp() => (int)Time.UtcNow.ToUnixTimeSeconds();

        /// <summary>Formats the two largest units, with the unit letters scaled to the given percentage.</summary>
        public static string TimespanToString(TimeSpan span, int timeTextPercentage)
        {
            int seconds = (int)span.TotalSeconds;
            return seconds switch
            {
                < 60 => Part(seconds, "S"),
                < 3600 => $"{Part(seconds / 60, "M")} {Part(seconds % 60, "S")}",
                < 86400 => $"{Part(seconds / 3600, "H")} {Part(seconds % 3600 / 60, "M")}",
                _ => $"{Part(seconds / 86400, "D")} {Part(seconds % 86400 / 3600, "H")}",
            };

            string Part(int number, string letter) => $"{number}{letter.SizeByPercentage(timeTextPercentage)}";
        }
    }
}
