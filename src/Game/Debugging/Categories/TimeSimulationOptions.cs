using Engine;
using Game.Core;

namespace Game.Debugging;

public sealed class TimeSimulationOptions() : VaskOptions("Time")
{
    public void SkipTenMinutes() => Skip(TimeSpan.FromMinutes(10));

    public void SkipHour() => Skip(TimeSpan.FromHours(1));

    public void SkipDay() => Skip(TimeSpan.FromDays(1));

    /// <summary>Moves all clocks until the game is closed.</summary>
    private static void Skip(TimeSpan time)
    {
        Time.DateOffset += time;
        VaskLogger.Log($"It is now {Time.UtcNow:u}", LogCategoryType.App);
    }
}
