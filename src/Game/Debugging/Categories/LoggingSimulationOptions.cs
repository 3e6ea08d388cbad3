/*
 * Debug options that turn log categories on or off and report on the object pools.
 */
using Game.Core;

namespace Game.Debugging;

public sealed class LoggingSimulationOptions() : VaskOptions("Logging")
{
    /// <summary>
    /// Both toggles act on the category chosen here when they are called.
    /// </summary>
    public LogCategoryType LogCategoryType { get; set; } = LogCategoryType.ObjectPool;

    public void EnableLogCategory() => VaskLogger.ToggleLogCategoryType(LogCategoryType, true);

    public void DisableLogCategory() => VaskLogger.ToggleLogCategoryType(LogCategoryType, false);

    public void LogPoolsGetInstanceAttemptsReport() => ObjectPoolManager.Instance.LogPoolsGetInstanceAttemptsReport();
}
