using Engine;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>Shows the frame rate, and opens and closes the debug panel with F1.</summary>
public sealed class DebugOverlay : Canvas
{
    private readonly DebugConsole _console;
    private DebugPanel? _panel;

    public DebugOverlay(DebugConsole console)
    {
        _console = console;
        Order = CanvasOrder.DebugConsole;
        Add(new FPSLabel(24) { Align = Anchor.TopLeft, Color = Kit.Lime }.At(8, 0, 240, 60));
    }

    public bool IsPanelVisible => _panel is { Active: true };

    protected override void Update()
    {
        if (Input.WasKeyPressed(Key.F1))
        {
            bool show = !IsPanelVisible;
            (_panel ??= Add(new DebugPanel(_console))).Active = show;
        }
    }
}
