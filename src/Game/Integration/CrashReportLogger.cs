/*
 * Turns progress milestones and exceptions into single text lines, written through VaskLogger in
 * the default category.
 */
namespace Game;

/// <summary>What the second analytics service is told.</summary>
public static class CrashReportLogger
{
    public static void EraCompleted(int era, int level) => Send($"era_completed {era} {level}");

    public static void SendLevelCompletedEvent(int level)
    {
        // Of the positive levels, 5, 10 and so on up to 115 pass; 120 doesn't.
        if (level < 120 && level % 5 == 0)
        {
            Send("level_completed_" + level);
        }
    }

    public static void LogCustomException(Exception exception) => Send(exception.Message);

    private static void Send(string name) => VaskLogger.Log(name, LogCategoryType.Default);
}
