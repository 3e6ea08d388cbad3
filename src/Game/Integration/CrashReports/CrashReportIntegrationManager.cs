namespace Game;

/// <summary>Knows whether the second analytics service can be used. What comes too early is lost.</summary>
public sealed class CrashReportIntegrationManager : Singleton<CrashReportIntegrationManager>
{
    private bool _isInitialized;

    /// <summary>This computer's own, as there is no such service.</summary>
    public ICrashReporter Reporter { get; set; } = new LocalCrashReporter();

    public void InvokeCrashReportAction(Action action)
    {
        if (_isInitialized)
        {
            action();
        }
    }

    protected override void OnEnabled() => PavlorAdvertisementManager.OnCrashReportInitialized += HandleCrashReportInit;

    protected override void OnDisabled() => PavlorAdvertisementManager.OnCrashReportInitialized -= HandleCrashReportInit;

    private void HandleCrashReportInit() => _isInitialized = true;
}
