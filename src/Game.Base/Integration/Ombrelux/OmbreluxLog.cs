using Game.Core;

namespace Game.Integration;

/// <summary>The publisher SDK's log. Every line is also recorded as a crash report breadcrumb.</summary>
public static class OmbreluxLog
{
    private static ICrashReporter Reporter => CrashReportIntegrationManager.Instance.Reporter;

    public static void Log(string filter, string message)
    {
        Reporter.LogBreadcrumb("INFO", filter, message);
        if (VaskLogger.IsActive)
        {
            Engine.Log.Trace($"<{filter}> {message}");
        }
    }

    /// <summary>Errors are written even when logging is off.</summary>
    /// <param name="isCritical">True if player data was lost; also sends a crash report.</param>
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

    /// <summary>Sets a value attached to every later crash report.</summary>
    public static void LogCustomKey(string key, string value)
    {
        try
        {
            Reporter.SetCustomKey(key, value);
        }
        catch (Exception exception) // keys are set while a level starts, which must not depend on the service
        {
            Engine.Log.Write("Failed to set custom key: " + exception.Message);
        }
    }
}
