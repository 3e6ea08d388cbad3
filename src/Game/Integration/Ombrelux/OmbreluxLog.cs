namespace Game;

/// <summary>The log of the publisher's part of the game.</summary>
public static class OmbreluxLog
{
    public static bool IsOn => VaskLogger.IsDebugBuild || VaskLogger.IsEnabled;

    public static void Log(string filter, string message)
    {
        if (IsOn)
        {
            Engine.Log.Write($"<{filter}> {message}");
        }
    }

    /// <summary>Errors are written always.</summary>
    public static void LogError(string filter, string message) => Engine.Log.Write($"<{filter}> {message}");

    /// <summary>Comes with every report of a fault from now on.</summary>
    public static void LogCustomKey(string key, string value) => CrashReportIntegrationManager.Instance.Reporter.SetCustomKey(key, value);
}
