namespace Game.Core;

/// <summary>Converts durations. <see cref="DateUtils"/> writes them.</summary>
public static class TimeUtils
{
    public static int MinutesToDays(int minutes) => minutes / 1440;
}
