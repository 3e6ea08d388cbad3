using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class EraStartTests
{
    [Fact]
    public void ANewEraComparesItsStartWithThatOfTheLastUntilTheFirstUpgrade()
    {
        using var game = TestGame.Start(level: 1, era: 3);
        game.Wait(0.5f);
        Assert.Null(Scenes.Find<EraStartLabel>()); // the era before is unknown in this saved game
        float first = CrowdPower.Calculate();

        var upgrade = UIManager.Instance.IdlePanel.UpgradeButtons[0];
        game.SetBalance(CurrencyType.Coin, upgrade.Price);
        game.Tap(upgrade);
        game.StartRun();
        GameManager.Instance.EndGame(GameManager.Instance.GoalController!.EraCompletedActions(), 1);
        game.WaitFor(State.EraUnlock);
        LevelManager.Instance.LoadNextLevel();
        game.WaitFor(State.Menu);
        game.Wait(1);
        Assert.Equal(first, game.LevelData.LastStartPower);
        Assert.NotNull(Scenes.Find<EraStartLabel>());

        game.SetBalance(CurrencyType.Coin, upgrade.Price);
        game.Tap(upgrade);
        game.Wait(1);
        Assert.Null(Scenes.Find<EraStartLabel>());
    }
}
