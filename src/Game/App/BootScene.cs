using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging.Screens;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Levels.Screens;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Social;
using Game.Tutorials;
using Game.Ui;

namespace Game.App;

/// <summary>The first scene. Creates the UI and the manager object, both of which survive scene loads.</summary>
public sealed class BootScene(InitializationMode initializationMode = InitializationMode.Main) : Scene
{
    protected override void Build()
    {
        Scenes.Add(new SceneObject { Name = "UI", KeepAcrossScenes = true, Components = [new UIManager(), new IAPUIManager()] });
        Scenes.Add(new SceneObject
        {
            Name = "Boot",
            KeepAcrossScenes = true,
            Components = [.. CreateManagers(), new BootInitializer { InitializationMode = initializationMode }],
        });
    }

    internal static IEnumerable<Component> CreateManagers() =>
    [
        new LoadingPanel(), new LoadingScreen(), new SceneFlowManager(), new DebuggerController(), new DataManager(static () => new VaskDB()),
        new ConfigurationManager(), new OmbreluxIntegrationManager(), new CrashReportIntegrationManager(), new AppManager(), new AppManagerUIController(),
        new AdManager(), new PavlorAdvertisementManager { Network = new HouseAdNetwork() }, new RewardedAdUIManager(), new NotificationManager(), new AppRatingManager(), new ObjectPoolManager(),
        new DamageNumbersManager(), new SocialManager(),
        new EnergyManager(), new CurrencyManager(),
        new HeroManager(), new TimelinePassManager(), new TowerManager(), new MineManager(), new ChampionsManager(),
        new PetsManager(),
        new CardManager(), new MissionManager(), new AbilityManager(), new OfferManager(), new TalentManager(),
        new TimelineAddressableManager(),
        new StatsCalculator(), new PlayerRatingCalculator(), new TutorialManager(), new FocusManager(),
        new AudioManager(), new FeedbackManager(), new FrameManager(), new SaveFailureNotice(),
    ];
}
