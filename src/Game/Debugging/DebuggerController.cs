using Game.Core;

namespace Game.Debugging;

/// <summary>The debug menu.</summary>
public sealed class DebuggerController : Singleton<DebuggerController>
{
    /// <summary>Enables or disables logging along with the menu.</summary>
    public void Init(bool isEnabled)
    {
        VaskLogger.IsEnabled = isEnabled;
        if (isEnabled)
        {
            VaskLogger.ClearDisabledLogTypes();
        }
    }
}
