using Game.Core;

namespace Game.Debugging.Screens;

/// <summary>Starts the debug console and verbose logging. While disabled, it creates nothing and listens to no key.</summary>
public sealed class DebuggerController : Singleton<DebuggerController>
{
    private DebugOverlay? _overlay;

    /// <summary>Null unless the console has been started.</summary>
    public DebugConsole? Console { get; private set; }

    /// <summary>True if the console starts without the remote switch.</summary>
    internal static bool IsAlwaysEnabled { get; set; } =
#if DEBUG
        true;
#else
        false;
#endif

    public void Init(bool isEnabled)
    {
        if (!isEnabled)
        {
            VaskLogger.IsEnabled = false;
        }
        else if (Console == null)
        {
            InitComponents();
        }
    }

    public bool IsDebugPanelVisible() => _overlay is { IsPanelVisible: true };

    private void InitComponents()
    {
        Console = new DebugConsole();
        new VaskConsoleOptionsController(Console).CreateVaskConsoleOptions();
        VaskLogger.IsEnabled = true;
        VaskLogger.ClearDisabledLogTypes();
        _overlay = Object.Add(new DebugOverlay(Console));
    }
}
