using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class KitTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas;

    public KitTests()
    {
        TestGame.AddManagers();
        _canvas = Scenes.Add(new Canvas());
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void APressedButtonShrinksPlaysASoundAndSpringsBack()
    {
        int clicks = 0;
        var button = _canvas.Add(new Kit.Button(UIColor.Green, "GO") { OnClick = () => clicks++ }.CenterAt(540, 960, 300, 120));
        var sound = Assets.Load<Sound>("button");
        _host.RunUntil(() => sound.IsDone);
        _host.Press(new Vector2(540, 960));
        _host.Step();
        Assert.Equal("button_green_pressed", button.Sprite!.Name);
        Assert.Equal("Button", AudioManager.Instance.CurrentSound?.Name, ignoreCase: true);
        _host.Run(0.1f);
        Assert.Equal(0.96f, button.LocalScale.X, 0.001f);

        _host.Release();
        _host.Run(0.3f);
        Assert.Equal("button_green", button.Sprite.Name);
        Assert.Equal(1, button.LocalScale.X, 0.001f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AMutedButtonLooksDisabledButStaysClickable()
    {
        int clicks = 0;
        var button = _canvas.Add(new Kit.Button(UIColor.Blue, "500K") { LooksDisabled = true, OnClick = () => clicks++ }.CenterAt(540, 960, 300, 120));
        _host.Step();
        Assert.Equal("button_blue_off", button.Sprite!.Name);
        _host.Tap(button);
        Assert.Equal(1, clicks);
        button.Interactable = false;
        _host.Tap(button);
        Assert.Equal(1, clicks);
    }
}
