using Engine;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Levels;

namespace Game.Tools;

/// <summary>Verbose logging for <c>--log</c>: all log categories, remote values and events.</summary>
public static class GameLog
{
    /// <summary>Enables logging once the managers have started.</summary>
    public static IEnumerator<Wait> Open()
    {
        yield return Wait.Until(static () => Scenes.Find<GameManager>() != null);
        VaskLogger.IsEnabled = true;
        RemoteConfig.LogAll();
        _ = new EventDebugger();
    }

    /// <summary>Reports the object pools that ran out.</summary>
    public static void Close() => ObjectPoolManager.Instance.LogPoolsGetInstanceAttemptsReport();
}
