namespace Game;

/// <summary>The developer's menu.</summary>
public sealed class DebuggerController : Singleton<DebuggerController>
{
    /// <summary>Switches the log with it.</summary>
    public void Init(bool isEnabled)
    {
        VaskLogger.IsEnabled = isEnabled;
        if (isEnabled)
        {
            VaskLogger.ClearDisabledLogTypes();
        }
    }
}
