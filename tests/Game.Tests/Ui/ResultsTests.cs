using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class ResultsTests
{
    private const float BestMultiplier = 1.3f;

    private static RWAdSource AdSource => RwSourcesContainer.Current.MultiplyCurrency;

    [Theory]
    [InlineData(0, 2)]
    [InlineData(7, 2)] // a border belongs to the earlier segment
    [InlineData(340, 1)]
    [InlineData(35, 4)]
    [InlineData(-35, 0)]
    [InlineData(90, -1)]
    public void TheNeedleSelectsTheSegmentUnderIt(float angle, int segment)
    {
        using var game = TestGame.WithoutBoot();
        Assert.Equal(segment, WheelSettings.Current.FindSegment(angle));
    }

    [Theory]
    [InlineData(1, true, false, false, false, false)]
    [InlineData(2, true, false, false, true, true)]
    [InlineData(2, true, true, false, true, true)]
    [InlineData(2, false, false, false, true, false)]
    [InlineData(2, false, true, false, false, true)]
    [InlineData(2, true, false, true, true, false)]
    [InlineData(2, true, true, true, false, false)]
    public void TheOffersFollowTheSettings(int era, bool isDouble, bool isAtLimit, bool forbidsDiamonds, bool showsVideo, bool showsDiamonds)
    {
        using var game = TestGame.Start(
            era: era, save: static data => data.PlayerData.Diamond = 100, remote: new() { ["enable_double_multiplier_button"] = isDouble ? "true" : "false" });
        for (int i = 0; isAtLimit && i < AdSource.DailyLimit; i++)
        {
            AdData.Current.IncrementDailyCount(AdSource.Guid);
        }

        var offer = UIManager.Instance.GetScreen<LevelEndPanel>().FindInTree<LevelSuccessMultiplierContainer>(includeInactive: true)!;
        offer.ForceDisableMultiplyWithDiamond = forbidsDiamonds;
        EndRun(game);
        game.Wait(3.5f);

        Assert.Equal((showsVideo, showsDiamonds), (offer.VideoButton.ActiveInScene, offer.DiamondButton.ActiveInScene));
        Assert.Equal(showsVideo && isAtLimit, game.VisibleTexts.Contains("12h 0m"));
        game.Tap(showsVideo || showsDiamonds ? "No thanks" : "CONTINUE");
        game.WaitFor(State.Menu);
        Assert.Equal(100, game.Balance(CurrencyType.Coin));
    }

    [Fact]
    public void TheWayOnStaysOnTheScreenHoweverMuchTheResultsSay()
    {
        using var game = TestGame.Start(timeline: 2);
        HeroSaves.Wear("fortune", RarityQuality.Common);
        game.StartRun();
        foreach (var currency in (CurrencyType[])[CurrencyType.Coin, CurrencyType.Diamond, CurrencyType.CommonKey])
        {
            currency.Credit(1, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel);
        }

        game.Player.TeleportToFinishLine();
        game.WaitUntil(static () => !GameManager.Instance.IsRunning);
        game.WaitUntil(static () => Scenes.Find<NoThanksButton>() != null);

        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("Fortune Active", StringComparison.Ordinal));
        Assert.NotNull(Scenes.Find<Game.Pass.Screens.QuestReadOnlyUIElement>());
        var exit = (Element)game.Find<NoThanksButton>().Parent!;
        Assert.InRange(exit.WorldPosition.Y, exit.Size.Y / 2 - 0.5f, Screen.Size.Y);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(1, false)]
    public void DiamondsBuyTheWheelsMultiplierOnceHoweverFastTheClicks(float diamonds, bool isBought)
    {
        const int Bought = 3;
        using var game = TestGame.Start(
            era: 2,
            save: data => (data.PlayerData.Diamond, data.PlayerData.LevelSuccessMultiplyWithDiamondUsageCount) = (diamonds, Bought),
            remote: new() { ["enable_double_multiplier_button"] = "true" });
        var offer = OpenOffer(game);
        float price = Settings.Get<LevelSuccessPanelConfig>().GetCurrentMultiplierDiamondAmount(Bought);
        game.WaitUntil(() => offer.FortuneWheel.Multiplier == BestMultiplier);
        Assert.StartsWith("+30 ", offer.DiamondButton.Caption, StringComparison.Ordinal);
        foreach (var button in (Button[])[offer.DiamondButton, offer.DiamondButton, offer.DiamondButton, offer.NoThanksButton])
        {
            game.Tap(isBought ? button : offer.DiamondButton);
        }

        game.RestartAfterKill();
        Assert.Equal(isBought ? (130, diamonds + 10 - price, Bought + 1) : (100, diamonds + 10, Bought),
            (game.PlayerData.money, game.PlayerData.Diamond, game.PlayerData.LevelSuccessMultiplyWithDiamondUsageCount));
    }

    [Fact]
    public void ARunWithoutCoinsOffersNoMultiplication()
    {
        using var game = TestGame.Start(era: 2);
        game.StartRun();
        GameManager.Instance.EndGame(RunResult.LevelCompleted, 1);
        game.Wait(3.5f);
        Assert.Equal(State.LevelSuccess, UIManager.Instance.CurrentState);
        Assert.Null(Scenes.Find<LevelSuccessMultiplierContainer>());
    }

    [Fact]
    public void TheFirstPressAfterSteeringCounts()
    {
        using var game = TestGame.Start(era: 2, isPlayedByHand: true);
        EndRun(game);
        game.Host.Press(new Vector2(600, 700)); // still steering
        game.WaitUntil(static () => Scenes.Find<FortuneWheelV2>() != null);
        game.Host.Release();
        game.Wait(0.5f);
        var button = game.Find<LevelSuccessMultiplierContainer>().VideoButton;
        game.Host.Press(button.GetCanvasCenter());
        game.Wait(0.05f);
        Assert.True(button.IsPressed);
    }

    [Theory]
    [InlineData(true, 130)]
    [InlineData(false, 100)]
    public void OnlyAFinishedVideoMultipliesAndBothLeadOn(bool isWatched, float coins)
    {
        using var game = TestGame.Start(era: 2);
        var offer = OpenOffer(game);
        game.WaitUntil(() => offer.FortuneWheel.Multiplier == BestMultiplier);
        game.Tap(offer.VideoButton);
        game.Wait(1);
        if (!isWatched)
        {
            game.Tap(game.Find<RewardedVideoCard>().CloseButton);
        }

        game.WaitFor(State.Menu);
        Assert.Equal((coins, 2), (game.Balance(CurrencyType.Coin), game.LevelData.currentLevelIndex));
    }

    [Fact]
    public void TapsThatGoOnAfterContinueDontStartTheNextRun()
    {
        using var game = TestGame.Start(isPlayedByHand: true);
        EndRun(game);
        game.WaitUntil(static () => Scenes.Find<ContinueButton>() != null);
        game.Wait(0.5f);
        var start = UIManager.Instance.LevelStarterButton;
        game.Tap(game.Find<ContinueButton>());
        for (double end = Time.Real + 60; !start.ActiveInScene && Time.Real < end;)
        {
            game.Wait(0.01f);
        }

        for (int i = 0; i < 3; i++)
        {
            game.Tap(start);
            game.Wait(0.15f);
        }

        Assert.Equal(State.Menu, UIManager.Instance.CurrentState);
        game.Wait(1);
        game.Tap(start);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState);
    }

    [Fact]
    public void ATimelinesEndRunsThroughToTheNextOne()
    {
        using var game = TestGame.Start(era: 6);
        EndRun(game, completesEra: true);
        game.WaitFor(State.TimelineUnlock);
        game.Wait(0.5f);
        Assert.Contains("TIMELINE 1 COMPLETED", game.VisibleTexts, StringComparer.OrdinalIgnoreCase);
        game.WaitUntil(static () => Scenes.Find<ContinueButton>() != null);
        Assert.Contains("TIMELINE 2 STARTED", game.VisibleTexts, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The moments are: before the screen opens, before and after it pays, and on the next home screen.</summary>
    [Theory]
    [InlineData(CompletedStage.None, 2)]
    [InlineData(CompletedStage.Era, 2)]
    [InlineData(CompletedStage.Timeline, 6)]
    public void AKillAtAnyMomentPaysEverythingOnce(CompletedStage stage, int era)
    {
        foreach (float seconds in (float[])[0, 1.1f, 2.5f, 5.5f, 12])
        {
            using var game = TestGame.Start(era: era);
            StatsCalculator.Instance.RegisterStatController(new DoubleEarnings());
            var completed = GameplayRuntimeConfig.CurrentEra;
            float diamonds = game.PlayerData.Diamond;
            float keys = game.Balance(CurrencyType.CommonKey);
            var expected = stage == CompletedStage.None
                ? (200, diamonds + 20, keys)
                : (stage == CompletedStage.Era ? 100f : 0, diamonds + 10 + completed.GetDiamondReward(), keys + completed.GetCommonKeyReward());
            EndRun(game, completesEra: stage != CompletedStage.None);
            for (double end = Time.Real + seconds; Time.Real < end;)
            {
                ClickAnyWayOut(game);
            }

            Assert.True(seconds < 12 || UIManager.Instance.CurrentState == State.Menu, $"Still in {UIManager.Instance.CurrentState}: {string.Join(" | ", game.VisibleTexts)}");
            game.RestartAfterKill();
            game.RestartAfterKill();
            Assert.Equal(expected, (game.PlayerData.money, game.PlayerData.Diamond, game.Balance(CurrencyType.CommonKey)));
        }
    }

    [Fact]
    public void AHardEraIsGreetedOnce()
    {
        using var game = TestGame.Start(era: 5);
        game.Wait(0.5f);
        Assert.Null(Scenes.Find<HardEraWelcomePanel>());

        game.GoTo(level: 1, era: 6);
        game.Wait(0.5f);
        Assert.NotNull(Scenes.Find<HardEraWelcomePanel>());

        game.GoTo(level: 2, era: 6);
        Assert.Null(Scenes.Find<HardEraWelcomePanel>());
    }

    [Fact]
    public void TheWheelKeepsTurningWhenNoVideoIsReady()
    {
        using var game = TestGame.Start(era: 2);
        var offer = OpenOffer(game);
        AdManager.Instance.AdRuntimeConfig.isSDKInitialized = false;
        game.Tap(offer.VideoButton);

        game.WaitUntil(() => offer.FortuneWheel.Multiplier == BestMultiplier, timeout: 5);
    }

    [Fact]
    public void BuyingEnergyWithoutDiamondsOpensTheShopOverTheResults()
    {
        using var game = TestGame.Start(era: 4, save: data => data.PlayerData.Diamond = 0);
        OpenOffer(game);
        game.SetBalance(CurrencyType.Diamond, 0);
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PurchaseEnergy);
        game.Wait(1);
        game.Tap(game.Find<PurchaseEnergyPopup>().FindInTree<Kit.CostButton>()!);
        game.Wait(1);

        Assert.True(game.Find<Game.Offers.Screens.ShopPopup>().Active);
        Assert.Equal(NavigationState.Home, UIManager.Instance.Navigation.ActivePanel.NavigationState);
    }

    private static LevelSuccessMultiplierContainer OpenOffer(TestGame game)
    {
        EndRun(game);
        game.Wait(3.5f);
        game.WaitUntil(() => game.Find<FortuneWheelV2>().Multiplier < BestMultiplier);
        return game.Find<LevelSuccessMultiplierContainer>();
    }

    private static void ClickAnyWayOut(TestGame game)
    {
        game.Wait(0.05f);
        if (((Button?)Scenes.Find<ContinueButton>() ?? Scenes.Find<NoThanksButton>()) is { } button)
        {
            game.Tap(button);
        }
    }

    /// <summary>A run that collects 100 coins and 10 diamonds.</summary>
    private static void EndRun(TestGame game, bool completesEra = false)
    {
        game.SetBalance(CurrencyType.Coin, 0);
        game.StartRun();
        CurrencyType.Coin.Credit(100, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel);
        CurrencyType.Diamond.Credit(10, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel);
        GameManager.Instance.EndGame(completesEra ? RunResult.EraCompleted : RunResult.LevelCompleted, 1);
    }

    private sealed class DoubleEarnings : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

        public override float GetStat(StatType statType) => statType is StatType.LevelEndCoinMultiplier or StatType.LevelEndDiamondMultiplier ? 1 : 0;
    }
}
