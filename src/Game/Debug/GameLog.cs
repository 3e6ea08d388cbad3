using Engine;

namespace Game;

/// <summary>Has the game write down everything that happens in it, also where it is silent otherwise.</summary>
public static class GameLog
{
    /// <summary>From the moment on when the managers have started.</summary>
    public static IEnumerator<Wait> Open()
    {
        yield return Wait.Until(static () => Scenes.Find<GameManager>() != null);
        VaskLogger.IsEnabled = true;
        VaskLogger.LogRemote();
        _ = new EventDebugger();
    }

    /// <summary>At last, which pools were too small.</summary>
    public static void Close() => ObjectPoolManager.Instance.LogPoolsGetInstanceAttemptsReport();
}
