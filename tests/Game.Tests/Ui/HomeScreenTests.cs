using Engine;

namespace Game.Tests;

/// <summary>What the player's finger does on the home screen.</summary>
public sealed class HomeScreenTests : IDisposable
{
    private readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ATapOnTheRoadStartsTheRunAndBringsTheResultsInTheEnd()
    {
        _game.GoTo(level: 1, era: 0);
        _game.Host.Tap(UIManager.Instance.LevelStarterButton);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState);
        Assert.False(UIManager.Instance.IdlePanel.ActiveInScene);

        GameManager.Instance.EndGame(0);
        _game.WaitFor(State.LevelSuccess);
        _game.Host.Run(1);
        _game.Host.Tap(Scenes.Find<ContinueButton>()!);
        _game.WaitFor(State.Menu);
        Assert.Equal(2, PlayedGame.Progress.currentLevelIndex);
        _game.Host.Tap(UIManager.Instance.LevelStarterButton);
        Assert.True(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void UpgradesAreSoldToThoseWhoCanPay()
    {
        var button = Button(UpgradeType.FireRate);
        PlayedGame.Give(CurrencyType.Coin, button.Price);
        float price = button.Price;
        _game.Host.Tap(button);
        Assert.Equal((2, 0f), (PlayedGame.Player.fireRateLevel, PlayedGame.Player.money));
        Assert.Equal("Level 2", button.LevelText);
        Assert.True(button.Price > price);

        PlayedGame.Give(CurrencyType.Coin, button.Price - 1);
        Assert.Equal(ButtonColorState.Disabled, button.ColorState);
        _game.Host.Tap(button);
        Assert.Equal(2, PlayedGame.Player.fireRateLevel);
        Assert.False(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void TokensArePreferredOnceALevel()
    {
        PlayedGame.Give(CurrencyType.Coin, 1000);
        PlayedGame.Give(CurrencyType.IdleUpgradeToken, 5);
        var button = Button(UpgradeType.Range);
        Assert.Equal(CurrencyType.IdleUpgradeToken, button.CurrencyType);
        _game.Host.Tap(button);
        Assert.Equal(2, PlayedGame.Player.rangeLevel);
        Assert.Equal(1000, PlayedGame.Player.money);
        Assert.All(UIManager.Instance.IdlePanel.UpgradeButtons, other => Assert.Equal(CurrencyType.Coin, other.CurrencyType));
    }

    private static UpgradeButton Button(UpgradeType type) => UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type);
}
