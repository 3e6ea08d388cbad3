using System.Numerics;
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class DialogTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];
    private readonly Probe _dialog;

    public DialogTests()
    {
        TestGame.AddManagers();
        _dialog = new Probe();
        _dialog.OnInit += () => _calls.Add("init");
        _dialog.OnExit += () => _calls.Add("exit");
        _dialog.OnHideCompleted += () => _calls.Add("hidden");
        Scenes.Add(new Canvas { Children = [_dialog] });
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ADialogOpensWithOvershootAndClosesByButtonOrBackdrop()
    {
        Vector2[] positions = [(_dialog.Exits[0].GetCorner(0) + _dialog.Exits[0].GetCorner(2)) / 2, new(20, 20)];
        foreach (var position in positions)
        {
            _dialog.Init();
            Assert.Equal(0, _dialog.PanelScale);
            float peakScale = 0;
            for (int frame = 0; frame < 25; frame++)
            {
                _host.Step();
                peakScale = MathF.Max(peakScale, _dialog.PanelScale);
            }

            Assert.InRange(peakScale, 1.05f, 1.2f);
            Assert.Equal(1, _dialog.PanelScale, 3);
            _host.Press(position);
            _host.Release();
            _host.Run(0.04f);
            Array.ForEach(_dialog.Exits, static exit => exit.Click());
            Assert.Equal("init exit", string.Join(' ', _calls));
            Assert.True(_dialog.Active);
            _host.Run(0.45f);
            Assert.Equal("init exit hidden", string.Join(' ', _calls));
            Assert.False(_dialog.Active);
            _calls.Clear();
        }
    }

    [Fact]
    public void ADialogReopenedWhileClosingStaysOpen()
    {
        _dialog.Init();
        _host.Run(0.1f);
        float reached = _dialog.PanelScale;
        _dialog.Exit();
        _dialog.Exit();
        _host.Step();
        Assert.InRange(_dialog.PanelScale, reached * 0.9f, reached);
        _dialog.Init();
        _host.Run(1);
        Assert.Equal("init exit init", string.Join(' ', _calls));
        Assert.True(_dialog.Active);
    }

    [Fact]
    public void EscapeClosesTheTopDialogUnlessSomethingCoversIt()
    {
        _dialog.Init();
        _host.Run(0.5f);
        var cover = new InputBlocker();
        _dialog.Add(cover);
        PressEscape();
        Assert.True(_dialog.IsEnabled);

        cover.DestroyNow();
        PressEscape();
        Assert.False(_dialog.IsEnabled);

        void PressEscape()
        {
            _host.Press(Key.Escape);
            _host.Run(0.1f);
            _host.Release(Key.Escape);
            _host.Run(0.1f);
        }
    }

    [Fact]
    public void SettingsSwitchesToggleVibrationAndSound()
    {
        DataManager.Instance.Init();
        FeedbackManager.Instance.IsHapticsOn = false;
        var settings = new SettingsDialog();
        Scenes.Add(new Canvas { Children = [settings] });
        settings.Init();
        Assert.Equal(0, settings.HapticSwitch.Value);
        _host.Run(0.5f);
        _host.Tap(settings.HapticSwitch);
        Assert.True(FeedbackManager.Instance.IsHapticsOn);
        _host.Step();
        Assert.InRange(settings.HapticSwitch.Value, 0.01f, 0.99f);
        _host.Run(0.3f);
        Assert.Equal(1, settings.HapticSwitch.Value);
        _host.Tap(settings.SoundSwitch);
        Assert.False(AudioManager.Instance.IsAudioOn);
    }

    private sealed class Probe : DialogBase
    {
        private readonly Kit.Window _window;

        public Probe()
            : this(new Kit.Window("Title", UIColor.Blue, 800, 600))
        {
        }

        private Probe(Kit.Window window)
            : base(window) => _window = window;

        public Button[] Exits => ExitButtons;

        public float PanelScale => _window.Frame.LocalScale.X;
    }
}
