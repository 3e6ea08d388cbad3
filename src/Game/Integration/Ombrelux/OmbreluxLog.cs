namespace Game;

/// <summary>The log of the publisher's part of the game.</summary>
public static class OmbreluxLog
{
    public static void Log(string filter, string message)
    {
        if (VaskLogger.IsDebugBuild || VaskLogger.IsEnabled)
        {
            Engine.Log.Write($"<{filter}> {message}");
        }
    }

    /// <summary>Errors are written always.</summary>
    public static void LogError(string filter, string message) => Engine.Log.Write($"<{filter}> {message}");
}
