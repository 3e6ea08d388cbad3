/*
 * Taps the upgrade buttons of the idle panel in a running game and checks levels, prices,
 * currencies and saved data. A test sets balances or player data, looks a button up with Button,
 * and reads the result from PlayerData or from the button itself. After a direct write to
 * PlayerData, ReportIdleUpgrade or SetBalance makes the buttons refresh.
 */
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Screens;
using Game.Ui;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Ui;

/// <summary>The upgrades that the home screen sells between runs.</summary>
public sealed class UpgradeButtonTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnUpgradeIsBoughtOnlyIfAffordable()
    {
        var button = Button(UpgradeType.FireRate);
        _game.SetBalance(CurrencyType.Coin, button.Price);
        // The price rises with the level, so the old one is copied before the tap.
        float price = button.Price;
        _game.Tap(button);
        Assert.Equal((2, 0f), (_game.PlayerData.fireRateLevel, _game.PlayerData.money));
        Assert.Equal("Level 2", button.LevelText);
        Assert.True(button.Price > price);

        _game.SetBalance(CurrencyType.Coin, button.Price - 1);
        Assert.Equal(ButtonColorState.Disabled, button.ColorState);
        _game.Tap(button);
        Assert.Equal(2, _game.PlayerData.fireRateLevel);
        // A tap on a disabled button must not pass through and start a run.
        Assert.False(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void RangeAndItsPriceOutliveTheirEra()
    {
        _game.SetBalance(CurrencyType.Coin, 1e9f);
        _game.Tap(Button(UpgradeType.Range));
        _game.Tap(Button(UpgradeType.FireRate));
        // Keeps the prices from before the reset. Range is at level 2 by now, while AddWarrior has
        // not been bought.
        var (range, firstPrice) = (Button(UpgradeType.Range).Price, Button(UpgradeType.AddWarrior).Price);
        _game.PlayerData.ResetOnEraComplete();
        PlayerManager.ReportIdleUpgrade();
        // Range keeps level 2 through the reset while fire rate returns to 1.
        Assert.Equal((2, 1), (_game.PlayerData.rangeLevel, _game.PlayerData.fireRateLevel));
        Assert.Equal((range, firstPrice), (Button(UpgradeType.Range).Price, Button(UpgradeType.AddWarrior).Price));
    }

    [Theory]
    [InlineData(UpgradeType.FireRate, "fireRate fireRateLevel")]
    [InlineData(UpgradeType.Range, "range rangeLevel")]
    [InlineData(UpgradeType.Income, "incomeLevel incomeMultiplier")]
    [InlineData(UpgradeType.TimeMachine, "TimeMachineLevel TimeMachineXp")]
    [InlineData(UpgradeType.AddWarrior, "AddPeopleLevel")]
    [InlineData(UpgradeType.Evolve, "EvolveLevel")]
    public void EachUpgradeRaisesOnlyItsOwnStat(UpgradeType type, string raisedFields)
    {
        var button = Button(type);
        _game.SetBalance(CurrencyType.Coin, button.Price);
        // Comparing whole saves catches fields that the upgrade should have left alone, not just
        // the expected ones.
        var before = JObject.Parse(SavedGameJson.Write(_game.PlayerData));
        _game.Tap(button);

        var after = JObject.Parse(SavedGameJson.Write(_game.PlayerData));
        // Money is left out because paying changes it; it is checked on its own below.
        var changed = after.Properties().Select(field => field.Name).Where(name => name != "money" && !JToken.DeepEquals(before[name], after[name])).ToList();
        Assert.Equal(raisedFields.Split(' ').Order(), changed.Order());
        Assert.All(changed, name => Assert.True((float)after[name]! > (float)before[name]!, $"{name} went down."));
        Assert.Equal(0, _game.PlayerData.money);
    }

    [Fact]
    public void TokensAreSpentBeforeCoinsOncePerLevel()
    {
        _game.SetBalance(CurrencyType.Coin, 1000);
        _game.SetBalance(CurrencyType.IdleUpgradeToken, 5);
        var button = Button(UpgradeType.Range);
        Assert.Equal(CurrencyType.IdleUpgradeToken, button.CurrencyType);
        _game.Tap(button);
        Assert.Equal(2, _game.PlayerData.rangeLevel);
        // The untouched coins prove that tokens paid, and after that one purchase the buttons ask
        // for coins again.
        Assert.Equal(1000, _game.PlayerData.money);
        Assert.All(UIManager.Instance.IdlePanel.UpgradeButtons, other => Assert.Equal(CurrencyType.Coin, other.CurrencyType));
    }

    /// <summary>
    /// The level is (evolveLevel - 1) / 3 + 1 in whole numbers and the indicators are the
    /// remainder: 4 gives 3 / 3 + 1 = 2 with none shown. At 60 the remainder would be 2, but the
    /// last level shows 3.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "Level 1")]
    [InlineData(2, 1, "Level 1")]
    [InlineData(3, 2, "Level 1")]
    [InlineData(4, 0, "Level 2")]
    [InlineData(60, 3, "Level 20")] // the last one that is sold
    public void ThreeEvolvesMakeAWarriorLevel(int evolveLevel, int indicators, string level)
    {
        _game.PlayerData.EvolveLevel = evolveLevel;
        PlayerManager.ReportIdleUpgrade();
        var button = (EvolveUpgradeButton)Button(UpgradeType.Evolve);
        Assert.Equal((indicators, level), (button.ShownIndicators, button.LevelText));
        Assert.Equal(evolveLevel == 60, button.IsMaxLevel);
    }

    [Fact]
    public void AnUpgradeCannotExceedItsMaxLevel()
    {
        _game.PlayerData.incomeLevel = 30;
        // A million coins rule out a lack of money as the reason for the refusal.
        _game.SetBalance(CurrencyType.Coin, 1_000_000);
        var button = Button(UpgradeType.Income);
        Assert.Equal(("Max", "MAX"), (button.LevelText, button.PriceText));
        _game.Tap(button);
        Assert.Equal(30, _game.PlayerData.incomeLevel);
    }

    [Fact]
    public void ADiscountUpdatesThePriceImmediately()
    {
        var button = Button(UpgradeType.Range);
        float price = button.Price;
        var talents = new Discount();
        StatsCalculator.Instance.RegisterStatController(talents);
        // The report comes after registering, and no frame is run before the price is read.
        talents.Report();
        Assert.Equal(price * 0.75f, button.Price);
    }

    [Fact]
    public void AnUnaffordableDiamondUpgradeLeadsToTheShop()
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        era.EraDifficulty = era.EraDifficulty with { DifficultyType = EraDifficultyType.Hard, IdleCurrencyType = CurrencyType.Diamond };
        _game.SetBalance(CurrencyType.Diamond, 0); // triggers a refresh of the buttons
        var button = Button(UpgradeType.FireRate);
        // The button looks disabled for want of diamonds but still reacts to a tap, which is what
        // leads to the shop.
        Assert.Equal((ButtonColorState.Disabled, true), (button.ColorState, button.IsExecutable));
        _game.Tap(button);
        Assert.Equal((1, 0f), (_game.PlayerData.fireRateLevel, _game.PlayerData.Diamond));
        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);
    }

    /// <summary>
    /// Throws if the panel has no button of that type.
    /// </summary>
    private static UpgradeButton Button(UpgradeType type) => UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type);

    private sealed class Discount : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Talents;

        /// <summary>
        /// A quarter off for the one stat, so a price of 100 becomes 75; other stats stay at 0.
        /// </summary>
        public override float GetStat(StatType statType) => statType == StatType.IdlePriceDiscount ? 0.25f : 0;

        public void Report() => ReportChange(0.25f, StatType.IdlePriceDiscount);
    }
}
