using System.Numerics;
using Engine;
using Game.App.Screens;
using Game.Data;
using Game.Tutorials;
using Game.Tutorials.Screens;
using Game.Ui;

namespace Game.Tests.Tutorials;

public sealed class TutorialFrameworkTests
{
    private static TutorialManager Manager => TutorialManager.Instance;

    [Fact]
    public void DueTutorialsRunInUnlockOrderPastThoseThatCannotStart()
    {
        using var game = TestGame.Start(level: 1, era: 5);
        game.Wait(0.1f);
        List<TutorialType> started = [];
        BaseTutorial.OnTutorialStart += started.Add;
        foreach (var type in new[] { TutorialType.Dungeon, TutorialType.Champion, TutorialType.Battle, TutorialType.Cards, TutorialType.Ability })
        {
            _ = new ScriptedTutorial(type, new WiredEventTutorialStage("Nothing", static () => { }));
        }

        _ = new ScriptedTutorial(TutorialType.Hero);
        Manager.TryStartTutorial();
        game.Wait(0.5f);
        Assert.Equal([TutorialType.Cards, TutorialType.Ability, TutorialType.Battle], started);
        Assert.True(TutorialManagerConfig.Current.IsAnyTutorialWillRun(out var next));
        Assert.Equal(TutorialType.Champion, next);

        Manager.TryStartTutorial();
        game.Wait(0.5f);
        Assert.False(TutorialManagerConfig.Current.IsAnyTutorialWillRun(out _)); // the dungeon is still locked
    }

    [Fact]
    public void ADueTutorialWaitsForAnOpenDialogAndHoldsPopupsBack()
    {
        using var game = TestGame.Start(era: 3);
        game.Wait(0.1f);
        var dialog = UIManager.Instance.GetDialog<SettingsDialog>();
        var popups = UIManager.Instance.PopupController;
        var tutorial = new ScriptedTutorial(TutorialType.Cards, new WaitWiredEventTutorialStage("Waits", static () => false, null));
        dialog.Init();
        Manager.TryStartTutorial();
        popups.TryTriggerPopupByType(PopupType.PurchaseEnergy);
        game.Wait(1);
        Assert.False(tutorial.IsActive || popups.IsAnyPopupActive);
        game.Tap(dialog.ExitButton!);
        Assert.True(tutorial.IsActive);
    }

    [Theory]
    [InlineData(540, 960, 540, 960)]
    [InlineData(540, 1200, 540, 1200)]
    [InlineData(1920, 1080, 500, 1100)]
    public void AHighlightKeepsItsPlaceAndIsUndoneExactly(int width, int height, int laterWidth, int laterHeight)
    {
        using var game = TestGame.Start();
        game.Host.Options.WindowSize = new(width, height);
        Button inRow = new() { FlexibleSize = Vector2.One };
        Button stretched = new Button { LocalScale = new(0.8f) }.Inset(20, 10, 30, 40);
        var row = CreateRow(inRow, stretched);
        var twin = CreateRow(new Button { FlexibleSize = Vector2.One }, new Button { LocalScale = new(0.8f) }.Inset(20, 10, 30, 40));
        int clicks = 0;
        inRow.Clicked += () => clicks++;
        stretched.Clicked += () => clicks++;
        var stage = new MultipleObjectTutorialStage("Both", () => [stretched], () => inRow) { CompleteDelay = 1 };
        new ScriptedTutorial(TutorialType.Cards, stage).TryStartTutorial();
        game.Wait(0.2f);
        game.Host.Options.WindowSize = new(laterWidth, laterHeight);
        game.Wait(0.2f);

        Assert.Same(Manager.Overlay.HighlightParent, inRow.Parent);
        Assert.True(Vector2.Distance(((Element)twin.Children[1]).GetCorner(2), inRow.GetCorner(2)) < 0.01f);
        game.Tap(stretched);
        game.Tap(inRow);
        game.Tap(inRow);
        Assert.Equal(1, clicks);
        game.Wait(1.1f);
        Assert.False(Manager.IsBlockingInput);
        Assert.Equal(Placements(twin), Placements(row));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("inactive")]
    [InlineData("disabled")]
    [InlineData("off screen")]
    [InlineData("closed while highlighted")]
    [InlineData("throws")]
    [InlineData("no event")]
    public void AStageThatCannotCompleteIsSkipped(string fault)
    {
        using var game = TestGame.Start();
        var button = new Button { Size = new(100), Active = fault != "inactive", Interactable = fault != "disabled", Position = new(fault == "off screen" ? 3000 : 0, 0) };
        var screen = Scenes.Add(new Canvas { Children = [button] });
        BaseTutorialStage stage = fault switch
        {
            "throws" => new WiredEventTutorialStage(fault, static () => throw new InvalidOperationException("Missing cards panel!")),
            "no event" => new WaitWiredEventTutorialStage(fault, static () => false, null),
            _ => new SelfButtonTutorialStage(fault, () => fault == "missing" ? null : button),
        };
        new ScriptedTutorial(TutorialType.Cards, stage).TryStartTutorial();
        game.Wait(0.2f);
        screen.Active = fault != "closed while highlighted";
        game.Wait(BaseTutorialStage.TimeoutSeconds + 0.2f);

        Assert.False(Manager.IsBlockingInput);
        Assert.Null(Manager.ActiveTutorial);
        Assert.Same(screen, button.Parent);
        Assert.Contains(game.LogLines, line => line.Contains($"\"{fault}\" was skipped"));
    }

    [Fact]
    public void ADelayedButtonPopsInAndTakesNoClickBeforeItsDelay()
    {
        using var game = TestGame.Start();
        var button = Scenes.Add(new Canvas()).Add(new Button { Size = new(100) });
        var tutorial = new ScriptedTutorial(TutorialType.Cards, new SelfButtonDelayedTutorialStage("Exit", () => button, true) { HighlightDelay = 2.5f });
        tutorial.TryStartTutorial();
        game.Wait(1.9f);
        Assert.Equal(Vector3.Zero, button.LocalScale);
        game.Wait(0.4f);
        game.Tap(button);
        game.Wait(0.3f);
        Assert.True(tutorial.IsActive && Manager.Overlay.HandImage.Active);
        game.Tap(button);
        Assert.Equal((false, Vector3.One), (tutorial.IsActive, button.LocalScale));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AButtonWithAPriceIsOnlyPointedAtAndAnyTapGoesOn(bool tapsButton, int clicks)
    {
        using var game = TestGame.Start();
        int clicked = 0;
        var button = Scenes.Add(new Canvas()).Add(new Button { Size = new(100), OnClick = () => clicked++ });
        var tutorial = new ScriptedTutorial(TutorialType.Cards, new SelfButtonTutorialStage("Buy", () => button) { AcceptsAnyTap = true });
        tutorial.TryStartTutorial();
        game.Wait(0.5f);
        game.Host.Press(button.GetCanvasCenter() + new Vector2(tapsButton ? 0 : 300));
        game.Host.Release();
        game.Wait(0.1f);
        Assert.Equal((false, clicks), (tutorial.IsActive, clicked));
    }

    private static Element CreateRow(Button inRow, Button stretched) => Scenes.Add(new Canvas()).Add(new Element
    {
        Anchor = Anchor.FillTop,
        Size = new(0, 200),
        Layout = new Row { Spacing = 10 },
        Children = [new Element { FlexibleSize = Vector2.One, Children = [stretched] }, inRow, new Element { FlexibleSize = Vector2.One }],
    });

    private static List<object> Placements(Element root)
    {
        List<Element> elements = [];
        root.FindAllInTree(elements);
        return elements.ConvertAll(static object (element) => (element.GetType(), element.Anchor, element.Position, element.Size, element.LocalScale, element.GetCorner(0)));
    }
}
