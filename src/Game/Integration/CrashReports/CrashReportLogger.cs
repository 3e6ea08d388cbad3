/*
 * Passes progress, rewarded videos and exceptions to the reporter that
 * CrashReportIntegrationManager holds. Readiness isn't checked here: a caller that wants the call
 * dropped until then wraps it in InvokeCrashReportAction, as OmbreluxLog does.
 */
using System.Globalization;

namespace Game;

/// <summary>What the second analytics service is told. Names and keys are read by others.</summary>
public static class CrashReportLogger
{
    private const int LastReportedLevel = 119, LevelStep = 5;

    /// <summary>
    /// Looked up at each call, so a reporter assigned later takes effect at once.
    /// </summary>
    private static ICrashReporter Reporter => CrashReportIntegrationManager.Instance.Reporter;

    public static void SendLevelCompletedEvent(int level)
    {
        // 115 is the highest level that passes: 119 is within the limit but no multiple of 5.
        if (level <= LastReportedLevel && level % LevelStep == 0)
        {
            Reporter.LogEvent("level_completed_" + level.ToString(CultureInfo.InvariantCulture));
        }
    }

    public static void EraCompleted(int globalEraIndex, int level) =>
        Reporter.LogEvent("era_completed", ("era", (long)globalEraIndex), ("level", (long)level));

    public static void LogCustomException(Exception exception) => Reporter.LogException(exception);

    public static void RwCompleted(string source) => Reporter.LogEvent("rw_completed", ("source", source));

    public static void SendWatchRewardedEvent() => Reporter.LogEvent("watch_rewarded");

    public static void SetLevelKey(int level) => Reporter.SetCustomKey("level", level.ToString(CultureInfo.InvariantCulture));
}
