namespace Game.Core;

/// <summary>Durations as some offers write them. Everything else uses <see cref="DateUtils"/>.</summary>
public static class TimeUtils
{
    public static int MinutesToDays(int minutes) => minutes / 1440;

    /// <summary>Formats the two largest units, with the unit letters scaled to the given percentage.</summary>
    public static string TimespanToString(TimeSpan span, int timeTextPercentage)
    {
        int seconds = (int)span.TotalSeconds;
        return seconds switch
        {
            < 60 => Part(seconds, "S"),
            < 3600 => RecurringText.Of($"{Part(seconds / 60, "M")} {Part(seconds % 60, "S")}"),
            < 86400 => RecurringText.Of($"{Part(seconds / 3600, "H")} {Part(seconds % 3600 / 60, "M")}"),
            _ => RecurringText.Of($"{Part(seconds / 86400, "D")} {Part(seconds % 86400 / 3600, "H")}"),
        };

        string Part(int number, string letter) => RecurringText.Of($"{number}{letter.SizeByPercentage(timeTextPercentage)}");
    }
}
