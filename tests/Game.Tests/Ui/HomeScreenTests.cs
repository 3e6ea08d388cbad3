using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Levels;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>Which taps on the home screen start a run.</summary>
public sealed class HomeScreenTests
{
    [Fact]
    public void ATapStartsTheRunAndTheResultsLeadBackToTheMenu()
    {
        using var game = TestGame.Start();
        game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState);
        Assert.False(UIManager.Instance.IdlePanel.ActiveInScene);

        GameManager.Instance.EndGame(0);
        game.WaitFor(State.LevelSuccess);
        game.Wait(1);
        game.Tap(game.Find<ContinueButton>());
        game.WaitFor(State.Menu);
        Assert.Equal(2, game.LevelData.currentLevelIndex);
        game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.True(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void ATapOnOrJustBesideAButtonOrLabelDoesntStartTheRun()
    {
        using var game = TestGame.StartLate();
        var ui = UIManager.Instance;
        List<Kit.SideButton> sideButtons = [];
        ui.HomePanel.FindAllInTree(sideButtons);
        Assert.NotEmpty(sideButtons);
        foreach (Element part in (List<Element>)[.. sideButtons, ui.HomePanel.GetWidget<AddWarriorRwButton>()!, ui.HomePanel.IdleStatsPanel, game.Find<CurrencyLabel>(), game.Find<TimeMachineSlider>()])
        {
            var area = part.Rectangle;
            foreach (var point in (Vector2[])[area.Center, new(area.Center.X, area.Y - 15), new(area.Center.X, area.Y + area.Height + 15), new(area.X - 8, area.Center.Y)])
            {
                var place = part.ToWorld(new(point, 0));
                Assert.False(Input.HitTest(new(place.X, place.Y)) is LevelStarterButton, $"A tap at {point} of {part.GetType().Name} starts the run.");
            }
        }
    }

    [Fact]
    public void ATapThatWasMeantForAWindowDoesntStartTheRunBehindIt()
    {
        using var game = TestGame.Start(level: 1, era: 2, isPlayedByHand: true, save: static data => data.PlayerData.TutorialData.SetAllDone(except: TutorialType.None));
        game.Wait(1);
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PurchaseEnergy);
        game.Wait(1);
        var exit = game.Find<PurchaseEnergyPopup>().ExitButton;
        var place = exit.ToWorld(new(exit.Rectangle.Center, 0));
        game.Tap(exit);
        game.WaitUntil(() => Input.HitTest(new(place.X, place.Y)) is LevelStarterButton, 1);
        game.Play(Bot.TapAt(new(place.X, place.Y)));
        Assert.False(GameManager.Instance.IsRunning);
        game.Wait(1);
        game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.True(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void TheTimelineButtonShowsTheErasUnlockAgainWithoutPayingAgain()
    {
        using var game = TestGame.Start(level: 3, era: 2, save: static data => data.PlayerData.TutorialData.SetAllDone(except: TutorialType.None));
        game.Play(Bot.WatchVideo(UIManager.Instance.HomePanel.GetWidget<AddWarriorRwButton>()!));
        var before = Owned();
        for (int i = 0; i < 2; i++)
        {
            game.Tap(game.Find<TimelineButton>().FindInTree<Button>()!);
            game.WaitUntil(static () => Scenes.Find<ContinueButton>() != null);
            game.Wait(1);
            Assert.Equal([game.Find<ContinueButton>()], Bot.FindTappable());
            game.Tap(game.Find<ContinueButton>());
            game.Wait(1);
            game.WaitFor(State.Menu);
            Assert.Equal(before, Owned());
        }

        game.Tap(UIManager.Instance.LevelStarterButton);
        Assert.True(GameManager.Instance.IsRunning);

        game.GoTo(level: 1, era: 1, timeline: 2);
        Assert.Null(Scenes.Find<TimelineButton>());

        (string Player, int Energy, int Warriors) Owned() => (
            SavedGameJson.Write(game.PlayerData), EnergyManager.Instance.EnergyController.GetCurrentEnergy(), game.Player.GetCrowdController().GetAliveWarriorCount());
    }
}
