using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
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
    public void TheWallAndTheWayOnStayOnTheScreenHoweverMuchTheResultsSay()
    {
        using var game = TestGame.Start(timeline: 2);
        HeroSaves.Wear("fortune", RarityQuality.Common);
        game.StartRun();
        foreach (var currency in (CurrencyType[])[CurrencyType.Coin, CurrencyType.Diamond, CurrencyType.CommonKey])
        {
            CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(currency, 1, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel));
        }

        game.Player.TeleportToFinishLine();
        game.WaitUntil(static () => !GameManager.Instance.IsRunning);
        game.WaitUntil(static () => Scenes.Find<NoThanksButton>() != null);

        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("Fortune Active", StringComparison.Ordinal));
        Assert.NotNull(Scenes.Find<Game.Pass.Screens.QuestReadOnlyUIElement>());
        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("This run: ", StringComparison.Ordinal));
        Assert.Contains(game.VisibleTexts, static text => text.StartsWith("Road ", StringComparison.Ordinal));
        var exit = (Element)game.Find<NoThanksButton>().Parent!;
        Assert.InRange(exit.WorldPosition.Y, exit.Size.Y / 2 - 0.5f, Screen.Size.Y);
    }

    [Fact]
    public void TheResultsSayThroughWhatTheRoadRaisedThePower()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        Assert.DoesNotContain("last run", Run(recruits: 10), StringComparison.Ordinal);
        string text = Run(recruits: 20);
        Assert.Matches(@"^POWER [0-9.]+: road x[0-9.]+ \(last run x", text);
        var growths = Regex.Matches(text, "x([0-9.]+)").Select(static match => float.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture)).ToList();
        Assert.Contains(" crowd x", text, StringComparison.Ordinal);
        Assert.Equal(1.6f, growths[3], 0.01f); // of the gate, after the whole growth, the last run's and that of the people
        Assert.Equal(growths[0], growths[2] * growths[3] * growths[4], 0.1f * growths[0]);
        Assert.DoesNotContain("last run", Run(recruits: 10), StringComparison.Ordinal); // it would only scold
        game.PlayerData.highScore = 30; // a record would be praised
        Assert.DoesNotContain("crowd", Run(recruits: 0), StringComparison.Ordinal);
        game.PlayerData.LastPower /= 2; // as if he had bought upgrades since
        Assert.Contains(": new upgrades x2, road x", Run(recruits: 10), StringComparison.Ordinal);

        string Run(int recruits)
        {
            game.StartRun();
            game.Crowd.IncreaseWarriorCount(recruits, 4);
            game.Player.Upgrade(0.6f * StatsCalculator.Instance.GetBaseStat(StatType.FireRate), UpgradeType.FireRate);
            game.Player.Upgrade(0.3f * game.PlayerData.GetRangeInEra(), UpgradeType.Range);
            game.Player.TeleportToFinishLine();
            game.WaitUntil(static () => !GameManager.Instance.IsRunning);
            game.WaitUntil(static () => Scenes.Find<RoadGrowthLabel>() != null);
            string text = Regex.Replace(game.Find<RoadGrowthLabel>().Text, "<[^>]*>", "");
            game.Wait(3.5f);
            game.Tap(game.VisibleTexts.Contains("No thanks") ? "No thanks" : "CONTINUE");
            game.WaitFor(State.Menu);
            return text;
        }
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(100, 0, true)]
    [InlineData(0, 1, true)]
    public void TheWheelAppearsOnlyForOffersThatCanBeTaken(float diamonds, int videosLeft, bool appears)
    {
        using var game = TestGame.Start(era: 2, save: data => data.PlayerData.Diamond = diamonds);
        for (int i = videosLeft; i < AdSource.DailyLimit; i++)
        {
            AdData.Current.IncrementDailyCount(AdSource.Guid);
        }

        EndRun(game);
        game.Wait(3.5f);
        Assert.Equal(appears, Scenes.Find<FortuneWheelV2>() != null);
        game.Tap(appears ? "No thanks" : "CONTINUE");
        game.WaitFor(State.Menu);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(1, false)]
    public void DiamondsBuyTheWheelsMultiplierOnceHoweverFastTheClicks(float diamonds, bool isBought)
    {
        using var game = TestGame.Start(era: 2, save: data => data.PlayerData.Diamond = diamonds);
        var offer = OpenOffer(game);
        float price = Settings.Get<LevelSuccessPanelConfig>().GetCurrentMultiplierDiamondAmount(0);
        game.WaitUntil(() => offer.FortuneWheel.Multiplier == BestMultiplier);
        Assert.Equal(!isBought, game.VisibleTexts.Exists(static text => text.EndsWith("more needed", StringComparison.Ordinal)));
        foreach (var button in (Button[])[offer.DiamondButton, offer.DiamondButton, offer.DiamondButton, offer.NoThanksButton])
        {
            game.Tap(isBought ? button : offer.DiamondButton);
        }

        game.RestartAfterKill();
        Assert.Equal(isBought ? (130, diamonds + 10 - price, 1) : (100, diamonds + 10, 0),
            (game.PlayerData.money, game.PlayerData.Diamond, game.PlayerData.LevelSuccessMultiplyWithDiamondUsageCount));
    }

    /// <summary>A moment later, people still mean the segment that they have seen light up.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASlowTapTakesTheMultiplierAtWhichTheFingerWentDown(bool isLate)
    {
        using var game = TestGame.Start(era: 2, save: static data => data.PlayerData.Diamond = 100);
        var offer = OpenOffer(game);
        game.WaitUntil(() => offer.FortuneWheel.Multiplier == BestMultiplier);
        if (isLate)
        {
            game.WaitUntil(() => offer.FortuneWheel.Multiplier < BestMultiplier);
            game.Wait(0.1f);
        }

        var center = offer.DiamondButton.ToWorld(new(offer.DiamondButton.Rectangle.Center, 0));
        game.Host.Press(new Vector2(center.X, center.Y));
        game.Wait(0.4f);
        game.Host.Release();
        game.Wait(0.1f);
        Assert.Equal(130, game.PlayerData.money);
    }

    [Fact]
    public void TheFirstPressAfterSteeringCounts()
    {
        using var game = TestGame.Start(era: 2, isPlayedByHand: true, save: static data => data.PlayerData.Diamond = 100);
        EndRun(game);
        game.Host.Press(new Vector2(600, 700)); // still steering
        game.WaitUntil(static () => Scenes.Find<FortuneWheelV2>() != null);
        game.Host.Release();
        game.Wait(0.5f);
        var button = game.Find<LevelSuccessMultiplierContainer>().DiamondButton;
        game.Host.Press(button.GetCanvasCenter());
        game.Wait(0.05f);
        Assert.True(button.IsPressed);
    }

    [Theory]
    [InlineData(true, 130)]
    [InlineData(false, 100)]
    public void OnlyAFinishedVideoMultipliesAndItsResultsStayUntilTheyAreLeft(bool isWatched, float coins)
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
        else
        {
            game.Wait(60);
            Assert.Equal(State.LevelSuccess, UIManager.Instance.CurrentState);
            game.Tap("CONTINUE");
        }

        game.WaitFor(State.Menu);
        Assert.Equal((coins, 2), (game.Balance(CurrencyType.Coin), game.LevelData.currentLevelIndex));
    }

    [Fact]
    public void WhereCoinsBuyNothingARunEarnsNoneAndTheResultsSellNone()
    {
        using var game = TestGame.Start(level: 2, era: 6, save: static data => data.PlayerData.Diamond = 5000);
        game.Play(AutoPlayer.Play(1, static _ => { }));
        Assert.Equal(0, game.Balance(CurrencyType.Coin));

        game.StartRun();
        GameManager.Instance.EndGame(GameManager.Instance.GoalController!.LevelCompletedActions(), 1);
        game.Wait(3.5f);
        Assert.Contains("CONTINUE", game.VisibleTexts);
        Assert.DoesNotContain("No thanks", game.VisibleTexts);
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
        game.Host.Press(start.GetCanvasCenter());
        game.Wait(0.8f);
        Assert.Equal(State.InGame, UIManager.Instance.CurrentState); // a finger that stays down wants to steer
    }

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    public void TapsSkipTheCelebrationOfANewEraButNotItsRewards(int era)
    {
        using var game = TestGame.Start(era: era, isPlayedByHand: true);
        float expected = game.PlayerData.Diamond + 10 + GameplayRuntimeConfig.Instance.CurrentEra.GetDiamondReward();
        EndRun(game, completesEra: true);
        game.WaitUntil(static () => UIManager.Instance.CurrentState is State.EraUnlock or State.TimelineUnlock);
        TapAnywhere();
        if (UIManager.Instance.CurrentState == State.TimelineUnlock)
        {
            game.Tap(game.Find<ContinueButton>());
            TapAnywhere();
        }

        game.Tap(game.Find<ContinueButton>());
        TapAnywhere();
        Assert.Equal((State.Menu, expected), (UIManager.Instance.CurrentState, game.PlayerData.Diamond));

        void TapAnywhere()
        {
            game.Wait(0.5f);
            game.Host.Press(Screen.Size / 2);
            game.Host.Release();
            game.Wait(0.7f);
        }
    }

    [Fact]
    public void TheResultsOfATimelinesLastRunStayUntilTheyAreLeft()
    {
        using var game = TestGame.Start(era: 6);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.Statistics.Arrived > 0);
        GameManager.Instance.EndGame(GameManager.Instance.GoalController!.EraCompletedActions(), 1);
        game.Wait(30);
        Assert.Contains("TIMELINE 1 COMPLETED", game.VisibleTexts, StringComparer.OrdinalIgnoreCase);
        Assert.Contains(game.VisibleTexts, IsResult);

        game.Tap(game.Find<ContinueButton>());
        game.Wait(5);
        Assert.Contains("TIMELINE 2 STARTED", game.VisibleTexts, StringComparer.OrdinalIgnoreCase);
        Assert.DoesNotContain(game.VisibleTexts, IsResult);

        static bool IsResult(string text) => text.Contains(" arrived", StringComparison.Ordinal);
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
            var completed = GameplayRuntimeConfig.Instance.CurrentEra;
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
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(CurrencyType.Coin, 100, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel));
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(CurrencyType.Diamond, 10, Game.Core.GameMode.MainGame, CurrencyActionSource.InLevel));
        var goal = GameManager.Instance.GoalController!;
        GameManager.Instance.EndGame(completesEra ? goal.EraCompletedActions() : goal.LevelCompletedActions(), 1);
    }

    private sealed class DoubleEarnings : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

        public override float GetStat(StatType statType) => statType is StatType.LevelEndCoinMultiplier or StatType.LevelEndDiamondMultiplier ? 1 : 0;
    }
}
