using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>The tutorial level hides the menus.</summary>
public sealed class FirstLevelTests
{
    [Fact]
    public void ATapAnywhereStartsTheTutorialAndTheNextLevelHasTheNormalUi()
    {
        using var game = TestGame.Start(level: 1);
        var starter = UIManager.Instance.LevelStarterButton;
        Assert.True(starter.IsTutorial);
        Assert.False(UIManager.Instance.IdlePanel.ActiveInScene);
        game.Host.Press(new Vector2(100, 60));
        game.Host.Step();
        Assert.True(GameManager.Instance.IsRunning);
        game.Host.Release();

        GameManager.Instance.EndGame(0);
        game.WaitFor(State.Menu);
        Assert.False(starter.IsTutorial);
        Assert.True(UIManager.Instance.IdlePanel.ActiveInScene);
        Assert.Equal(Screen.Size.Y - HomeLayout.StartAreaBottom, starter.ActualSize.Y);
    }
}
