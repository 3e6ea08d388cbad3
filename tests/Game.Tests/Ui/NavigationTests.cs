using System.Numerics;
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Extras;
using Game.Hero.Screens;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tests;

public sealed class NavigationTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start(level: 3, era: 2);

    private static SlidingPanelsController Navigation => UIManager.Instance.Navigation;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APanelCoversHomeAndUncoversItAgain()
    {
        var home = Panel(NavigationState.Home);
        var battle = Panel(NavigationState.Battle);
        _game.Tap(battle.MenuButton);
        Assert.True(battle.Position.X > 0 && home.Position.X == 0 && home.Active);
        _game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.False(GameManager.Instance.IsRunning);

        _game.Wait(1);
        Assert.Equal((0f, false, false), (battle.Position.X, home.Active, UIManager.Instance.GetScreen<EnergyLabel>().Active));
        Assert.Null(Camera.Main);
        Assert.Contains("Reach Era 4 to unlock", _game.VisibleTexts);

        _game.Tap(home.MenuButton);
        _game.Wait(1);
        Assert.Equal((false, true), (battle.Active, UIManager.Instance.GetScreen<EnergyLabel>().Active));
        Assert.NotNull(Camera.Main);
        Assert.Contains("TAP TO START", _game.VisibleTexts);
    }

    [Fact]
    public void ATapOnTheDimmedMenuOnlyClosesTheDialog()
    {
        var hero = Panel(NavigationState.Hero);
        var home = Navigation.ActivePanel;
        var dialog = UIManager.Instance.GetDialog<SettingsDialog>();
        dialog.Init();
        _game.Wait(1);
        _game.TapAndWait(hero.MenuButton);
        Assert.Equal((false, home), (dialog.IsOpen, Navigation.ActivePanel));

        _game.TapAndWait(hero.MenuButton);
        Assert.Equal(hero, Navigation.ActivePanel);
    }

    [Fact]
    public void ATapBesideAMessageThatMustBeAnsweredDoesNothing()
    {
        var message = UIManager.Instance.GetDialog<AppInfoDialog>();
        message.Init("", "", "", static () => { });
        _game.Wait(1);
        var page = Navigation.ActivePanel;
        _game.TapAndWait(Panel(NavigationState.Hero).MenuButton);
        Assert.Equal((true, page), (message.IsOpen, Navigation.ActivePanel));
    }

    [Fact]
    public void InterruptedSlidesLeaveOnlyTheLastPanel()
    {
        var random = new Random(1);
        for (int i = 0; i < 60; i++)
        {
            var panel = Navigation.Panels[random.Next(Navigation.Panels.Count)];
            Navigation.SlideTo(panel.NavigationState);
            _game.Wait(i % 6 == 5 ? 0.7f : random.NextSingle() * 0.3f);
            if (i % 6 == 5)
            {
                Assert.Same(panel, Assert.Single(Navigation.Panels, static shown => shown.Active));
                Assert.Equal((0f, panel is HomePanel), (panel.Position.X, Camera.Main != null));
            }
        }
    }

    [Theory]
    [InlineData(NavigationState.Tower, "Reach Timeline 2 to unlock")]
    [InlineData(NavigationState.Pets, "Reach Timeline 2 Era 2 to unlock")]
    public void TheHintNamesTheTimelineOnlyIfItIsAnother(NavigationState state, string hint) =>
        Assert.Equal(hint, new NavigationPanelLockController(state, "paw").Hint);

    [Fact]
    public void TabsAreBuiltOnceWhenFirstShownAndNeverWhileLocked()
    {
        var calls = new List<string>();
        Tab first = new("A", calls);
        Tab second = new("B", calls);
        Tab locked = new("C", calls, new FakeNavigationPanelLockController(new(1, 3, 0), "paw"));
        var tabs = UIManager.Instance.DialogsParent.Add(new TabController());
        tabs.Setup([first, second, locked]);
        tabs.Init();
        tabs.ChangeTab(first);
        second.SetIndicator(true);
        _game.Wait(0.1f);
        _game.Tap(second.TabButton);
        _game.Tap(locked.TabButton);
        _game.Wait(0.1f);
        Assert.Contains("Reach Era 3 to unlock", _game.VisibleTexts);
        _game.Tap(first.TabButton);
        tabs.Exit();
        Assert.Equal("build A, show A, hide A, build B, show B, hide B, show A, hide A", string.Join(", ", calls));
        Assert.False(tabs.IsAnyIndicatorOn);
    }

    [Fact]
    public void HomeWidgetsAreExitedOnceForEveryInit()
    {
        var widget = new Widget();
        UIManager.Instance.HomePanel.AddWidget(HomeArea.Right, widget);
        UIManager.Instance.EnterMenuState();
        Assert.Equal(1, widget.Subscriptions);
        Navigation.SlideTo(NavigationState.Cards);
        UIManager.Instance.EnterMenuState();
        Assert.Equal(0, widget.Subscriptions);
        Navigation.SlideTo(NavigationState.Home);
        Assert.Equal(1, widget.Subscriptions);
    }

    [Fact]
    public void WhatWasGainedOnAnotherPanelPlaysInTurnOnReturn()
    {
        Navigation.SlideTo(NavigationState.Cards);
        _game.Wait(1);
        _game.PlayerData.incomeMultiplier += 0.03f;
        GameManager.Instance.PlayerManager!.GetCrowdController().IncreaseWarriorCount(4);
        string power = BalanceFormatter.Format(IdleStatsPanel.CalculateTotalDamage(), 1);
        Navigation.SlideTo(NavigationState.Home);
        var line = UIManager.Instance.HomePanel.IdleStatsPanel.FindInTree<GainLine>()!;
        _game.WaitUntil(() => line.Alpha == 1 && line.FindInTree<Kit.Text>()!.Text.Contains('%'));
        Assert.DoesNotContain(_game.VisibleTexts, text => text.EndsWith(power, StringComparison.Ordinal));
        _game.WaitUntil(() => line.Alpha == 1 && line.FindInTree<Kit.Text>()!.Text.Contains("POWER"));
        _game.WaitUntil(() => line.HitTest == HitTestMode.None);
        Assert.Contains(_game.VisibleTexts, text => text.EndsWith(power, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(10, 3, "4 Current, 5 Next, 6 Next, 7 Next, 8 Next")]
    [InlineData(10, 7, "6 Completed, 7 Completed, 8 Current, 9 Next, 10 Boss")]
    [InlineData(3, 0, "1 Current, 2 Next, 3 Boss")]
    public void TheHardEraStripFollowsTheLevelUntilItReachesTheBoss(int levelCount, int currentIndex, string expected)
    {
        var strip = UIManager.Instance.GetScreen<HardEraProgressLabel>();
        strip.Show(levelCount, currentIndex);
        Assert.Equal(expected, string.Join(", ", strip.Elements.Where(static cell => cell.Active).Select(static cell => $"{cell.Level} {cell.Status}")));
    }

    [Theory]
    [InlineData(60, 1225)]
    [InlineData(-60, 600)]
    public void TheHeroSheetSettlesAtItsLimitAfterAFling(float step, float expectedHeight)
    {
        var page = UIManager.Instance.DialogsParent.Add(new HeroPanelScrollRect());
        Element sheet = new() { Size = new(0, 600) };
        Element content = new() { Size = new(0, 1000) };
        page.Setup(sheet, () => content);
        _game.Wait(0.1f);
        _game.Host.Press(new Vector2(540, 900));
        for (int i = 1; i <= 5; i++)
        {
            _game.Host.Step();
            _game.Host.Move(new Vector2(540, 900 + i * step));
        }

        _game.Host.Release();
        _game.Wait(3);
        Assert.Equal((expectedHeight, expectedHeight - 600), (sheet.Size.Y, page.ScrollableParent.Position.Y));
    }

    private static SlidingPanelBase Panel(NavigationState state) => Navigation.Panels.First(panel => panel.NavigationState == state);

    private sealed class Tab(string name, List<string> calls, BaseNavigationPanelLockController? lockController = null) : TabBase(name, lockController)
    {
        protected override void Build() => calls.Add($"build {Name}");

        protected override void OnShown() => calls.Add($"show {Name}");

        protected override void OnHidden() => calls.Add($"hide {Name}");
    }

    private sealed class Widget : Element, IHomeWidget
    {
        public int Subscriptions { get; private set; }

        public void Init() => Subscriptions++;

        public void Exit() => Subscriptions--;
    }
}
