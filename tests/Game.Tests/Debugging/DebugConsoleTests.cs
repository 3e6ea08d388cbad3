using System.ComponentModel;
using Engine;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Debugging.Screens;
using Game.Hero;
using Game.Ui;

namespace Game.Tests.Debugging;

public sealed class DebugConsoleTests
{
    private static readonly Dictionary<string, string> _enabled = new() { ["debugger_enabled"] = "true" };

    private static DebugConsole Console => DebuggerController.Instance.Console!;

    [Fact]
    public void WithoutTheSwitchNothingIsCreatedAndF1DoesNothing()
    {
        using var game = TestGame.Start();
        Press(game, Key.F1);
        Assert.False(DebuggerController.Instance.IsDebugPanelVisible());
        Assert.Null(DebuggerController.Instance.Console);
        Assert.Null(Scenes.Find<DebugOverlay>(includeInactive: true));
    }

    [Fact]
    public void TypedValuesAreClampedAndReachTheirButtonsAlsoWhilePaused()
    {
        using var game = TestGame.Start(remote: _enabled);
        Time.Scale = 0;
        Press(game, Key.F1);
        game.Tap("*Currency");
        game.Wait(0.1f);
        game.Tap(game.Find<DebugPanel>().FindInTree<TextField>()!);
        game.Host.Type("999999999999");
        game.Tap("AddCoin");
        Assert.Equal(10_000_000, game.Balance(CurrencyType.Coin));

        Press(game, Key.F1);
        Assert.False(DebuggerController.Instance.IsDebugPanelVisible());
    }

    [Fact]
    public void AJumpToALaterEraUnlocksTheHero()
    {
        using var game = TestGame.Start();
        Assert.False(HeroManager.Instance.IsHeroUnlocked);
        new LevelSimulationOptions { TargetTimelineLevel = 2 }.LoadLevel();
        Assert.True(HeroManager.Instance.IsHeroUnlocked);
    }

    [Fact]
    public void MembersBecomeOptionsWhileTheirCategoryIsUnfolded()
    {
        var console = new DebugConsole();
        var sample = new SampleOptions();
        sample.Setup(console);
        var toggle = Assert.Single(console.GetOptions("Sample"));
        toggle.Setter!(true);
        toggle.Setter(true);
        Assert.Equal([("Sample", -11), ("First", -11), ("Day", -11), ("Second", -8)], console.GetOptions("Sample").Select(static option => (option.Name, option.SortPriority)));

        console.GetOptions("Sample").First(static option => option.Name == "Day").Step(-1);
        var scale = Assert.Single(console.GetOptions("Elsewhere"));
        scale.SetText("NaN");
        scale.Step(1);
        Assert.Equal((DayOfWeek.Tuesday, 1.1f), (sample.Day, sample.Scale));

        toggle.Setter(false);
        Assert.Equal(["Sample"], console.Categories);
    }

    /// <summary>Covers the categories of every feature. Each starts from the home screen of a game in which all features are open.</summary>
    [Theory]
    [MemberData(nameof(Categories))]
    public void EveryOptionWorksWithItsInitialValues(string category)
    {
        using var game = TestGame.Start(timeline: 3, remote: _enabled);
        Console.GetOptions(category).First().Setter!(true);
        foreach (var option in Console.GetOptions(category).Where(static option => option.Name != "ResetPlayerData").ToList())
        {
            var failure = Record.Exception(option.Invoke ?? (() => _ = option.ValueText));
            Assert.True(failure == null, $"{option.Name}: {failure?.GetBaseException()}");
            game.Wait(0.1f);
            game.WaitUntil(static () => UIManager.Instance.CurrentState != State.Loading);
        }
    }

    public static TheoryData<string> Categories()
    {
        var console = new DebugConsole();
        new VaskConsoleOptionsController(console).CreateVaskConsoleOptions();
        return [.. console.Categories];
    }

    [Fact]
    public void ResettingThePlayerDataFreezesTheGameUntilItRestartsAsNew()
    {
        using var game = TestGame.Start(era: 3, remote: _enabled);
        Press(game, Key.F1);
        game.Tap("*Data");
        game.Wait(0.1f);
        game.Tap("ResetPlayerData");
        game.Wait(0.1f);
        Assert.Equal(["Please close the app and start again!"], game.VisibleTexts);
        game.Restart();
        Assert.True(game.LevelData.IsTutorialLevel());
    }

    private static void Press(TestGame game, Key key)
    {
        game.Host.Press(key);
        game.Host.Release(key);
        game.Wait(0.1f);
    }

    private sealed class SampleOptions() : VaskOptions("Sample", OptionPriority.InfrequentSortPriority, -1)
    {
        public void First() => Day = DayOfWeek.Monday;

        [NumberRange(0, 2)]
        public DayOfWeek Day { get; set; }

        public void Second() => Scale = 2;

        [Category("Elsewhere")]
        public float Scale { get; set; } = 1;
    }
}
