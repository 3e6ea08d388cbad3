using Engine;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>Shows the frame rate, and opens and closes the debug panel with F1.</summary>
public sealed class DebugOverlay : Canvas
{
    private const float SampleSeconds = 0.5f;

    private readonly Kit.Text _frameRate = new Kit.Text(size: 24) { Align = Anchor.Left, Color = Kit.Lime }.At(8, 0, 240, 30);
    private readonly DebugConsole _console;
    private DebugPanel? _panel;
    private float _sampledSeconds;
    private int _sampledFrames;

    public DebugOverlay(DebugConsole console)
    {
        _console = console;
        Order = CanvasOrder.DebugConsole;
        Add(_frameRate);
    }

    public bool IsPanelVisible => _panel is { Active: true };

    protected override void Update()
    {
        if (Input.WasKeyPressed(Key.F1))
        {
            bool show = !IsPanelVisible;
            (_panel ??= Add(new DebugPanel(_console))).Active = show;
        }

        _sampledFrames++;
        _sampledSeconds += Time.RealDelta;
        if (_sampledSeconds >= SampleSeconds)
        {
            _frameRate.Write($"{(int)MathF.Round(_sampledFrames / _sampledSeconds)} FPS");
            _sampledFrames = 0;
            _sampledSeconds = 0;
        }
    }
}
