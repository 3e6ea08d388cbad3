using Engine;
using Game.Core;

namespace Game.Integration;

/// <summary>Gates access to the crash reporting service. Actions invoked before it is initialized are dropped.</summary>
public sealed class CrashReportIntegrationManager : Singleton<CrashReportIntegrationManager>
{
    private bool _isInitialized;

    /// <summary>Defaults to a local reporter, since no remote service is integrated.</summary>
    public ICrashReporter Reporter { get; set; } = new LocalCrashReporter();

    /// <summary>A failure of the service is logged and goes no further.</summary>
    public void InvokeCrashReportAction(Action action)
    {
        if (!_isInitialized)
        {
            return;
        }

        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Write("Failed to log exception to the crash reporter: " + exception.Message);
        }
    }

    protected override void OnEnabled()
    {
        PavlorAdvertisementManager.OnCrashReportInitialized += HandleCrashReportInit;
        VaskLogger.ExceptionLogged += ReportException;
    }

    protected override void OnDisabled()
    {
        PavlorAdvertisementManager.OnCrashReportInitialized -= HandleCrashReportInit;
        VaskLogger.ExceptionLogged -= ReportException;
    }

    private void ReportException(Exception exception) => InvokeCrashReportAction(() => CrashReportLogger.LogCustomException(exception));

    private void HandleCrashReportInit() => _isInitialized = true;
}
