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

    [Theory]
    [InlineData(1, 0, "Level 1")]
    [InlineData(2, 1, "Level 1")]
    [InlineData(3, 2, "Level 1")]
    [InlineData(4, 0, "Level 2")]
    [InlineData(22, 3, "Level 8")]
    public void ThreeEvolvesMakeAWarriorLevel(int evolveLevel, int indicators, string level)
    {
        PlayedGame.Player.EvolveLevel = evolveLevel;
        PlayerManager.OnPlayerIdleUpgraded!();
        var button = (EvolveUpgradeButton)Button(UpgradeType.Evolve);
        Assert.Equal((indicators, level), (button.ShownIndicators, button.LevelText));
        Assert.Equal(evolveLevel == 22, button.IsMaxLevel);
    }

    [Fact]
    public void TheLastLevelCantBePassed()
    {
        PlayedGame.Player.incomeLevel = 20;
        PlayedGame.Give(CurrencyType.Coin, 1_000_000);
        var button = Button(UpgradeType.Income);
        Assert.Equal(("Max", "MAX"), (button.LevelText, button.PriceText));
        _game.Host.Tap(button);
        Assert.Equal(20, PlayedGame.Player.incomeLevel);
    }

    [Fact]
    public void ADiscountShowsAtOnce()
    {
        var button = Button(UpgradeType.Range);
        float price = button.Price;
        var talents = new Discount();
        StatsCalculator.Instance.RegisterStatController(talents);
        talents.OnStatChange!(new StatChangeParams(0.25f, StatType.IdlePriceDiscount, StatSourceFlag.Talents));
        Assert.Equal(price * 0.75f, button.Price);
    }

    [Fact]
    public void InDiamondErasATapTellsWhatIsMissing()
    {
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        var usual = era.EraDifficulty;
        era.EraDifficulty = new EraDifficultyConfig(
            EraDifficultyType.Hard, false, CurrencyType.Diamond, usual.LevelGoalController, usual.LevelEndController, new StandardTimelineElementTweenController(), null);
        PlayedGame.Give(CurrencyType.Diamond, 0); // the buttons hear of it
        var button = Button(UpgradeType.FireRate);
        Assert.Equal((ButtonColorState.Disabled, true), (button.ColorState, button.IsExecutable));
        _game.Host.Tap(button);
        Assert.Equal((1, 0f), (PlayedGame.Player.fireRateLevel, PlayedGame.Player.Diamond));
        Assert.Equal("Not enough diamonds!", Scenes.Find<NotificationBoxLabel>()?.Text);
    }

    private static UpgradeButton Button(UpgradeType type) => UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type);

    private sealed class Discount : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Talents;

        public override float GetStat(StatType statType) => statType == StatType.IdlePriceDiscount ? 0.25f : 0;
    }
}
