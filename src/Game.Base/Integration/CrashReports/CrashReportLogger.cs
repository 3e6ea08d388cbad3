/*
 * Passes selected progress events and exceptions to whichever reporter
 * CrashReportIntegrationManager currently holds, looking it up on each call so that a replaced
 * reporter takes effect at once.
 */
using System.Globalization;

namespace Game.Integration;

/// <summary>Events for the crash reporting service. The backend depends on their names and keys.</summary>
public static class CrashReportLogger
{
    private const int LastReportedLevel = 119, LevelStep = 5;

    private static ICrashReporter Reporter => CrashReportIntegrationManager.Instance.Reporter;

    public static void SendLevelCompletedEvent(int level)
    {
        // Reports multiples of 5 up to 115: level 115 passes both tests, 119 is no multiple and
        // 120 is past the limit. Level 0 would pass too.
        if (level <= LastReportedLevel && level % LevelStep == 0)
        {
            Reporter.LogEvent("level_completed_" + level.ToString(CultureInfo.InvariantCulture));
        }
    }

    public static void EraCompleted(int globalEraIndex, int level) =>
        Reporter.LogEvent("era_completed", ("era", (long)globalEraIndex), ("level", (long)level));

    public static void LogCustomException(Exception exception) => Reporter.LogException(exception);
}
