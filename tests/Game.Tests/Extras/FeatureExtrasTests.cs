/*
 * Covers small features that share little beyond a fully started game, which each test gets afresh
 * from the constructor and disposes afterwards. Most tests call a manager or container directly
 * and check its return value or state. Where a method only logs, the test searches the game's
 * captured log lines instead. The pet test also restarts the game, because its effect shows only
 * at the next start.
 */
using Game.Data;
using Game.Extras;
using Game.Integration;
using Game.Modes;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pets;
using Game.Progression;
using Game.Tutorials;
using Game.Ui;

namespace Game.Tests.Extras;

public sealed class FeatureExtrasTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void FindsBattlesAndDungeonsByTheirId()
    {
        var battles = BattleContainer.Current;
        var dungeons = DungeonContainer.Current;
        Assert.Same(battles.Battles[2], battles.GetBattleById(battles.Battles[2].BattleId));
        Assert.Same(dungeons.Dungeons[1], dungeons.GetDungeonById(dungeons.Dungeons[1].DungeonId));
        Assert.Equal((2, 1), (battles.GetBattleIndexById(battles.Battles[2].BattleId), dungeons.GetDungeonIndexById(dungeons.Dungeons[1].DungeonId)));
        // An unknown id gives null from the object lookups and -1 from the index lookups, rather
        // than an exception.
        Assert.Equal((null, -1, null, -1), (battles.GetBattleById(-5), battles.GetBattleIndexById(-5), dungeons.GetDungeonById(-5), dungeons.GetDungeonIndexById(-5)));
    }

    [Fact]
    public void ReadsLongAndDoubleRemoteValues()
    {
        // Keys and values are paired by position. The long lies outside the 32-bit range, and
        // "NaN" is text that .NET can parse as a double, yet it must count as unusable.
        RemoteConfig.Init("""{"data": {"keys": ["long", "double", "text"], "values": ["-9000000000", "1e-3", "NaN"]}}""");
        // Both a value that cannot be read and a missing key yield the caller's default of 7.
        Assert.Equal((-9000000000, 7, 7), (RemoteConfig.GetLong("long", 7), RemoteConfig.GetLong("text", 7), RemoteConfig.GetLong("missing", 7)));
        Assert.Equal((0.001, 7, 7), (RemoteConfig.GetDouble("double", 7), RemoteConfig.GetDouble("text", 7), RemoteConfig.GetDouble("missing", 7)));
    }

    [Fact]
    public void SendsFurtherCrashReportEvents()
    {
        var reporter = new LocalCrashReporter();
        // The reporter must be in place before the calls below, since the static logger methods
        // send their events to it.
        CrashReportIntegrationManager.Instance.Reporter = reporter;
        CrashReportLogger.RwCompleted("shop");
        CrashReportLogger.SendWatchRewardedEvent();
        CrashReportLogger.Test(1, 2);
        CrashReportLogger.SetLevelKey(12);
        // The list is compared as a whole, so SetLevelKey must add no event: the level is kept as
        // a key, stored as text.
        Assert.Equal(["rw_completed source=shop", "watch_rewarded", "test test_parameter_1=1 test_parameter_2=2"], reporter.Events);
        Assert.Equal("12", reporter.Keys["level"]);
    }

    [Fact]
    public void StartsAndLogsAllMissionsAndAbilities()
    {
        MissionManager.Instance.ActivateAllMissions();
        Assert.All(MissionContainer.Current.Missions, static mission => Assert.True(mission.IsActive));
        var ability = AbilityManager.Instance.Config.AbilityConfigs[0];
        AbilityManager.Instance.UnlockAbility(ability);
        Assert.Contains(ability, AbilityManager.Instance.GetUnlockedAbilities());

        MissionManager.Instance.LogAllMissions();
        AbilityManager.Instance.LogAllUnlockedAbilities();
        // The same ability is passed twice and both copies count, which gives 2 for its rarity.
        AbilityManager.LogRarityCountsOnMultiplePurchases([ability, ability], 2);
        Assert.Contains(_game.LogLines, line => line.Contains($"{MissionContainer.Current.Missions[0].Name}: Activated: True, Progress: 0"));
        Assert.Contains(_game.LogLines, line => line.Contains($"{ability.Name} - Level: 0"));
        Assert.Contains(_game.LogLines, line => line.Contains($"Logging rarity counts on 2 purchases\n{ability.Rarity.Name} : 2"));
    }

    [Fact]
    public void FindsTutorialsAndMovesTheirHand()
    {
        var tutorials = TutorialManager.Instance;
        Assert.True(tutorials.TryGetTutorial(TutorialType.Cards, out var cards));
        Assert.Equal(TutorialType.Cards, cards.TutorialType);
        // None stands for no tutorial: the lookup fails for it, and it is also the answer, with a
        // null out value, while no tutorial is active.
        Assert.False(tutorials.TryGetTutorial(TutorialType.None, out _));
        Assert.Equal(TutorialType.None, tutorials.GetActiveTutorial(out var active));
        Assert.Null(active);

        tutorials.EnableTutorialHandImage(new(300, 400));
        Assert.True(tutorials.Overlay.HandImage.Active);
        tutorials.DisableTutorialHandImage();
        Assert.False(tutorials.Overlay.HandImage.Active);
    }

    [Fact]
    public void RemovesAProductOnce()
    {
        var container = new IAPProductContainer { Products = [new() { id = "a" }, new() { id = "b" }] };
        // The argument is a new object, so the product has to be found by its id and not by
        // reference. The second call finds nothing and must leave "b" alone.
        container.RemoveProduct(new() { id = "a" });
        container.RemoveProduct(new() { id = "a" });
        Assert.Equal("b", Assert.Single(container.Products).id);
    }

    [Fact]
    public void SellsTheEnergyBundleInTheOldEnergyPopup()
    {
        var popup = new OutOfEnergyPopup();
        var bundle = Assert.IsType<BundleIAPProductUIElement>(popup.CreateEnergyBundleShopItem());
        Assert.Equal("energy_bundle", bundle.IapProduct.id);
        // The popup was only constructed, not opened, so the search includes inactive elements. It
        // shows that the returned bundle is also attached to the popup.
        Assert.Same(bundle, popup.FindInTree<BundleIAPProductUIElement>(includeInactive: true));
    }

    [Fact]
    public void LocksAndUnlocksTheMenusButtons()
    {
        Assert.True(UIManager.Instance.Navigation.TryGetPanel(NavigationState.Shop, out var panel));
        // A refresh for the Hero state locks the shop's button, and the forced unlock has to
        // override that.
        panel.MenuButton.RefreshLockByNavigationState(NavigationState.Hero);
        Assert.False(panel.MenuButton.Interactable);
        panel.ForceUnlockMenuButton();
        Assert.True(panel.MenuButton.Interactable);
    }

    [Fact]
    public void AddsUpWhatThePlayerHasPaid()
    {
        var ltv = LtvManager.GetInstance();
        // Before any update the conversion value is -1 and the player is no buyer.
        Assert.Equal((-1, false), (ltv.ConversionValue, ltv.IsBuyer));
        ltv.UpdateConversionValue(7);
        // Revenue accumulates, 2 + 3.5 = 5.5, whereas the conversion value is replaced by 7.
        ltv.UpdateIAPRevenue(2);
        ltv.UpdateIAPRevenue(3.5f);
        Assert.Equal((7, true, 5.5f), (ltv.ConversionValue, ltv.IsBuyer, ltv.IapLifetimeRevenue));
    }

    [Fact]
    public void LogsTheTimesAndCountersOfAds()
    {
        var config = new AdRuntimeConfig { lastTimeAdDisplayed = 20 };
        // The caller passes the current time, so the result is 35 - 20 = 15.
        Assert.Equal(15, config.GetTimeSinceLastTimeAdDisplayed(35));
        config.LogAdTimers();
        new RWAdSourceData { DailyCount = 3, FreeCount = 1 }.Log();
        Assert.Contains(_game.LogLines, static line => line.Contains("Last time ad displayed: 20"));
        Assert.Contains(_game.LogLines, static line => line.Contains("[Daily Count:3,Free Count:1]"));
    }

    [Fact]
    public void AMarkedPetIsCompensatedAgainAtTheNextStart()
    {
        PetsManager.Instance.LogPetsV1PetFoodCompensationRewardDebug([3], [RarityQuality.Common], 10);
        Assert.Contains(_game.LogLines, static line => line.Contains("Calculated pet food amount is "));
        // The override only prepares the saved data. The compensation itself runs during the
        // restart, after which no pet may be left with an unset status and a reward must be
        // stored.
        PetsManager.Instance.OverridePetsV1CompensationRewardDebug();
        _game.Restart();
        Assert.All(PetsPersistentData.Current.PetPersistentDatas, static pet => Assert.NotEqual(PetUnlockStatus.Unset, pet.PetUnlockStatus));
        Assert.NotEmpty(PetsPersistentData.Current.CompensationReward);
    }
}
