using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class KitTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { GameAssembly = typeof(Kit).Assembly });
    private readonly Canvas _canvas;

    public KitTests() => _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void APressedButtonShrinksPlaysASoundAndSpringsBack()
    {
        int clicks = 0;
        var button = _canvas.Add(new Kit.Button(UIColor.Green, "GO") { Clicked = () => clicks++ }.CenterAt(540, 960, 300, 120));
        var sound = Assets.Load<Sound>("button");
        _ = AudioManager.Instance; // starts loading the sounds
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
        var button = _canvas.Add(new Kit.Button(UIColor.Blue, "500K") { LooksDisabled = true, Clicked = () => clicks++ }.CenterAt(540, 960, 300, 120));
        _host.Step();
        Assert.Equal("button_blue_off", button.Sprite!.Name);
        _host.Tap(button);
        Assert.Equal(1, clicks);
        button.Interactable = false;
        _host.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ASelectionChangeIsReportedOnce()
    {
        var reported = new List<string>();
        var tabs = _canvas.Add(new Kit.Tabs("A", "B") { SelectionChanged = tab => reported.Add($"tab {tab}") }.CenterAt(540, 960, 600, 92));
        var bar = _canvas.Add(new Kit.NavigationBar(("shop", "Shop"), ("cards", "Cards"), ("battle", "Home")) { SelectionChanged = entry => reported.Add($"entry {entry}") });
        _host.Step();
        Vector2[] positions = [new(700, 960), new(700, 960), new(400, 960), new(900, 60), new(900, 60)];
        foreach (var position in positions)
        {
            _host.Press(position);
            _host.Release();
            _host.Run(0.4f);
        }

        Assert.Equal("tab 1, tab 0, entry 2", string.Join(", ", reported));
        Assert.Equal((0, 2), (tabs.SelectedIndex, bar.SelectedIndex));
    }

    [Fact]
    public void RecycledCardsAreReboundAfterScrolling()
    {
        var page = _canvas.Add(new SampleCards());
        _host.Run(0.1f);
        page.FindInTree<ListView>()!.ScrollTo(new(0, 0.5f), 0);
        _host.Run(0.1f);
        var cards = new List<Kit.Card>();
        page.FindAllInTree(cards);
        Assert.InRange(cards.Count, 9, 14);
        _host.Tap(cards.Where(static card => card.Interactable).MinBy(static card => card.WorldPosition.Y)!);
        _host.Run(0.5f);
        Assert.Equal("DISCOUNT", page.FindInTree<Kit.Window>()!.Title.Text);
    }
}
