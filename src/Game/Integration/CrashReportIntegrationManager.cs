namespace Game;

/// <summary>The second analytics and crash-report service.</summary>
public sealed class CrashReportIntegrationManager : Singleton<CrashReportIntegrationManager>
{
    /// <summary>The service has reported that it runs.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Dropped until the service is ready.</summary>
    public void InvokeCrashReportAction(Action action)
    {
        if (IsReady)
        {
            action();
        }
    }
}
