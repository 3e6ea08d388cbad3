using System.Numerics;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Tests.Levels;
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
        float price = button.Price;
        _game.Tap(button);
        Assert.Equal((5, 0f), (_game.PlayerData.fireRateLevel, _game.PlayerData.money));
        Assert.Equal("Level 2", button.LevelText); // one purchase, whatever it brings
        Assert.True(button.Price >= price);

        _game.SetBalance(CurrencyType.Coin, button.Price - 1);
        Assert.Equal(ButtonColorState.Disabled, button.ColorState);
        _game.Tap(button);
        Assert.Equal(5, _game.PlayerData.fireRateLevel);
        Assert.False(GameManager.Instance.IsRunning);
    }

    /// <summary>Who presses an upgrade and drags wants to start the run.</summary>
    [Theory]
    [InlineData(20, true)]
    [InlineData(70, false)]
    public void APressThatTurnsIntoADragBuysNothing(float distance, bool isBought)
    {
        _game.SetBalance(CurrencyType.Coin, 1_000_000);
        int level = _game.PlayerData.rangeLevel;
        var point = Button(UpgradeType.Range).GetCanvasCenter();
        _game.Host.Press(point);
        _game.Host.Move(point + new Vector2(distance, 0));
        _game.Host.Release();
        _game.Wait(0.1f);
        Assert.Equal(isBought, _game.PlayerData.rangeLevel > level);
    }

    [Fact]
    public void RangeOutlivesItsEraButNotItsPrice()
    {
        var button = Button(UpgradeType.Range);
        float price = button.Price;
        _game.SetBalance(CurrencyType.Coin, 1e9f);
        _game.Tap(button);
        _game.Tap(button);
        Assert.True(button.Price > 5 * price);

        int level = button.SavedLevel;
        _game.PlayerData.ResetOnEraComplete();
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal((level, price), (button.SavedLevel, button.Price));
    }

    [Fact]
    public void RangeSaysWhetherItLengthensTheShots()
    {
        _game.SetBalance(CurrencyType.Coin, 1e12f);
        var button = Button(UpgradeType.Range);
        var shooter = _game.Player.GetPlayerShooterController();
        HashSet<string> promises = [];
        for (int i = 0; i < 8; i++)
        {
            var (promise, range, gain, damage) = (button.EffectLabel.Text, shooter.Range, button.Gain, shooter.DamagePerSecond);
            promises.Add(promise);
            _game.Tap(button);
            Assert.Equal(promise, shooter.Range > range ? "Farther" : "Stronger");
            if (promise == "Stronger")
            {
                Assert.Equal(1 + gain, shooter.DamagePerSecond / damage, 0.01f);
            }
        }

        Assert.Equal(2, promises.Count);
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
        var before = JObject.Parse(SavedGameJson.Write(_game.PlayerData));
        _game.Tap(button);

        var after = JObject.Parse(SavedGameJson.Write(_game.PlayerData));
        var changed = after.Properties().Select(field => field.Name).Where(name => name != "money" && !JToken.DeepEquals(before[name], after[name])).ToList();
        Assert.Equal(raisedFields.Split(' ').Order(), changed.Order());
        Assert.All(changed, name => Assert.True((float)after[name]! > (float)before[name]!, $"{name} went down."));
        Assert.Equal(0, _game.PlayerData.money);
    }

    /// <summary>The crowd shows its new shots, but the run hasn't started.</summary>
    [Theory]
    [InlineData(UpgradeType.FireRate)]
    [InlineData(UpgradeType.Range)]
    public void ABoughtUpgradeShootsAtNothingOnTheRoad(UpgradeType type)
    {
        var target = LevelManager.Instance.CurrentLevel!.Add(new TargetDummy(new(10, 4, 0.1f)) { LocalPosition = new(0, 0, 6) });
        _game.SetBalance(CurrencyType.Coin, 1000);
        _game.Tap(Button(type));
        _game.Wait(2);
        Assert.Equal(0, target.Hits);
    }

    [Theory]
    [InlineData(UpgradeType.AddWarrior)]
    [InlineData(UpgradeType.Evolve)]
    public void ARunThatStartsRightAfterAPurchaseLeavesNobodyBehind(UpgradeType type)
    {
        _game.ClearRoad();
        _game.SetBalance(CurrencyType.Coin, 1000);
        _game.Tap(Button(type));
        _game.StartRun();
        _game.Wait(1);
        var crowd = _game.Player.GetCrowdController();
        Assert.All(crowd.Warriors.Index(), warrior => Assert.Equal(crowd.FormationController.GetCrowdPositionByIndex(warrior.Index), warrior.Item.LocalPosition));
    }

    [Fact]
    public void AButtonSaysHowManyMorePeopleTheRunWillHave()
    {
        _game.SetBalance(CurrencyType.Coin, 1e9f);
        var machines = LevelManager.Instance.CurrentLevel!.TimeMachineManager;
        for (int i = 0; i < 3; i++)
        {
            Buy(UpgradeType.AddWarrior, "people", () => _game.Crowd.Warriors.Count);
            Buy(UpgradeType.TimeMachine, "each", () => machines.WarriorCount);
        }

        void Buy(UpgradeType type, string unit, Func<int> count)
        {
            var button = Button(type);
            var (promised, before) = (button.EffectLabel.Text, count());
            _game.Tap(button);
            _game.Wait(0.1f);
            Assert.Equal($"+{count() - before} {unit}", promised);
        }
    }

    [Fact]
    public void TokensAreSpentBeforeCoinsOncePerLevel()
    {
        _game.SetBalance(CurrencyType.Coin, 1000);
        _game.SetBalance(CurrencyType.IdleUpgradeToken, 5);
        var button = Button(UpgradeType.Range);
        Assert.Equal(CurrencyType.IdleUpgradeToken, button.CurrencyType);
        _game.Tap(button);
        Assert.Equal(6, _game.PlayerData.rangeLevel);
        Assert.Equal(1000, _game.PlayerData.money);
        Assert.Contains(_game.VisibleTexts, static text => text.StartsWith("Paid with ", StringComparison.Ordinal));
        Assert.All(UIManager.Instance.IdlePanel.UpgradeButtons, other => Assert.Equal(CurrencyType.Coin, other.CurrencyType));
    }

    [Theory]
    [InlineData(1, 0, "Level 1")]
    [InlineData(2, 1, "Level 1")]
    [InlineData(3, 2, "Level 1")]
    [InlineData(4, 0, "Level 2")]
    [InlineData(208, 3, "Level 70")]
    public void ThreeEvolvesMakeAWarriorLevel(int evolveLevel, int indicators, string level)
    {
        _game.PlayerData.EvolveLevel = evolveLevel;
        PlayerManager.ReportIdleUpgrade();
        var button = (EvolveUpgradeButton)Button(UpgradeType.Evolve);
        Assert.Equal((indicators, level), (button.ShownIndicators, button.LevelText));
        Assert.Equal(evolveLevel == 208, button.IsMaxLevel);
    }

    [Fact]
    public void TheMachinesLastWarriorIsLeftToTheRoad()
    {
        _game.SetBalance(CurrencyType.Coin, 1e9f);
        var button = Button(UpgradeType.TimeMachine);
        for (int i = 0; i < 10 && !button.IsMaxLevel; i++)
        {
            _game.Tap(button);
            _game.Wait(0.1f);
        }

        Assert.True(button.IsMaxLevel);
        Assert.Equal(TimeMachine.MaxCrowdLimit - 1, LevelManager.Instance.CurrentLevel!.TimeMachineManager.WarriorCount);
    }

    /// <summary>The last purchase of an upgrade once brought what was left of its levels, even a single one.</summary>
    [Fact]
    public void EveryPurchaseCanBeFelt()
    {
        _game.SetBalance(CurrencyType.Coin, 1e9f);
        for (int round = 0; round < 9; round++)
        {
            foreach (var button in Enum.GetValues<UpgradeType>().Select(Button).Where(static button => !button.IsMaxLevel))
            {
                Assert.True(button.Gain >= 0.03f, $"{button.UpgradeType} {button.LevelText}: {button.Gain}");
                _game.Tap(button);
            }
        }

        Assert.True(Button(UpgradeType.AddWarrior).IsMaxLevel && Button(UpgradeType.Income).IsMaxLevel);
    }

    [Fact]
    public void AnUpgradeCannotExceedItsMaxLevel()
    {
        _game.PlayerData.incomeLevel = 30;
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
        talents.Report();
        Assert.Equal(MathF.Round(price * 0.75f), button.Price);
    }

    [Fact]
    public void AnUnaffordableDiamondUpgradeLeadsToTheShop()
    {
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        var usual = era.EraDifficulty;
        era.EraDifficulty = new EraDifficultyConfig(
            EraDifficultyType.Hard, false, CurrencyType.Diamond, usual.LevelGoalController, usual.LevelEndController, new StandardTimelineElementTweenController(), null);
        _game.SetBalance(CurrencyType.Diamond, 0); // triggers a refresh of the buttons
        var button = Button(UpgradeType.FireRate);
        Assert.Equal((ButtonColorState.Disabled, true), (button.ColorState, button.IsExecutable));
        _game.Tap(button);
        Assert.Equal((1, 0f), (_game.PlayerData.fireRateLevel, _game.PlayerData.Diamond));
        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);
    }

    private static UpgradeButton Button(UpgradeType type) => UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type);

    private sealed class Discount : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Talents;

        public override float GetStat(StatType statType) => statType == StatType.IdlePriceDiscount ? 0.25f : 0;

        public void Report() => ReportChange(0.25f, StatType.IdlePriceDiscount);
    }
}
