using Game.Core;

namespace Game.Integration;

/// <summary>Gates access to the crash reporting service. Actions invoked before it is initialized are dropped.</summary>
public sealed class CrashReportIntegrationManager : Singleton<CrashReportIntegrationManager>
{
    private bool _isInitialized;

    /// <summary>Defaults to a local reporter, since no remote service is integrated.</summary>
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
