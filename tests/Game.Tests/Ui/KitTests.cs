using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class KitTests : IDisposable
{
    private readonly Host host = new(new HostOptions { Game = typeof(Kit).Assembly });
    private readonly Canvas canvas;

    public KitTests() => canvas = Scenes.Add(new Canvas());

    public void Dispose() => host.Dispose();

    [Fact]
    public void APressedButtonShrinksPlaysASoundAndSpringsBack()
    {
        int clicks = 0;
        var button = canvas.Add(new Kit.Button(UIColor.Green, "GO") { Clicked = () => clicks++ }.Around(540, 960, 300, 120));
        var sound = Assets.Load<Sound>("button");
        _ = AudioManager.Instance; // starts loading the sounds
        host.RunUntil(() => sound.IsDone);
        host.Press(new Vector2(540, 960));
        host.Step();
        Assert.Equal("button_green_pressed", button.Sprite!.Name);
        Assert.Equal("Button", AudioManager.Instance.Playing?.Name, ignoreCase: true);
        host.Run(0.1f);
        Assert.Equal(0.96f, button.LocalScale.X, 0.001f);

        host.Release();
        host.Run(0.3f);
        Assert.Equal("button_green", button.Sprite.Name);
        Assert.Equal(1, button.LocalScale.X, 0.001f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AMutedButtonLooksDisabledButStaysClickable()
    {
        int clicks = 0;
        var button = canvas.Add(new Kit.Button(UIColor.Blue, "500K") { Muted = true, Clicked = () => clicks++ }.Around(540, 960, 300, 120));
        host.Step();
        Assert.Equal("button_blue_off", button.Sprite!.Name);
        host.Tap(button);
        Assert.Equal(1, clicks);
        button.Interactable = false;
        host.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ASelectionChangeIsReportedOnce()
    {
        var reported = new List<string>();
        var tabs = canvas.Add(new Kit.Tabs("A", "B") { ChosenChanged = tab => reported.Add($"tab {tab}") }.Around(540, 960, 600, 92));
        var bar = canvas.Add(new Kit.NavigationBar(("shop", "Shop"), ("cards", "Cards"), ("battle", "Home")) { ChosenChanged = entry => reported.Add($"entry {entry}") });
        host.Step();
        Vector2[] positions = [new(700, 960), new(700, 960), new(400, 960), new(900, 60), new(900, 60)];
        foreach (var position in positions)
        {
            host.Press(position);
            host.Release();
            host.Run(0.4f);
        }

        Assert.Equal("tab 1, tab 0, entry 2", string.Join(", ", reported));
        Assert.Equal((0, 2), (tabs.Chosen, bar.Chosen));
    }

    [Fact]
    public void RecycledCardsAreReboundAfterScrolling()
    {
        var page = canvas.Add(new SampleCards());
        host.Run(0.1f);
        page.FindBelow<ListView>()!.ScrollTo(new(0, 0.5f), 0);
        host.Run(0.1f);
        var cards = new List<Kit.Card>();
        page.FindAllBelow(cards);
        Assert.InRange(cards.Count, 9, 14);
        host.Tap(cards.Where(static card => card.Interactable).MinBy(static card => card.WorldPosition.Y)!);
        host.Run(0.5f);
        Assert.Equal("DISCOUNT", page.FindBelow<Kit.Window>()!.Title.Text);
    }
}
