namespace Game;

/// <summary>The log of the publisher's part of the game. What it was told last comes with every report of a fault.</summary>
public static class OmbreluxLog
{
    public static bool IsOn => VaskLogger.IsDebugBuild || VaskLogger.IsEnabled;

    private static ICrashReporter Reporter => CrashReportIntegrationManager.Instance.Reporter;

    public static void Log(string filter, string message)
    {
        Reporter.LogBreadcrumb("INFO", filter, message);
        if (IsOn)
        {
            Engine.Log.Write($"<{filter}> {message}");
        }
    }

    /// <summary>Errors are written always.</summary>
    /// <param name="isCritical">Something is lost for the player: it is reported too.</param>
    public static void LogError(string filter, string message, bool isCritical = false)
    {
        Reporter.LogBreadcrumb("ERROR", filter, message);
        Engine.Log.Write($"<{filter}> {message}");
        if (isCritical)
        {
            CrashReportIntegrationManager.Instance.InvokeCrashReportAction(
                () => CrashReportLogger.LogCustomException(new InvalidOperationException($"[{filter}] {message}")));
        }
    }

    /// <summary>Comes with every report of a fault from now on.</summary>
    public static void LogCustomKey(string key, string value) => Reporter.SetCustomKey(key, value);
}
