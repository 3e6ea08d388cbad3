/*
 * Takes the game from the boot scene to its first real one. BootScene puts the components from
 * CreateManagers on one object and adds this component last, then OnEnabled starts Boot as a
 * coroutine. Boot shows the loading panel, sets up tweens, the debugger and the event bus, and
 * waits for Init, which initializes the managers one after another. A step that waits holds back
 * all that follow, so a later manager can build on earlier ones. At the end, InitializationMode
 * decides which flow SceneFlowManager enters.
 */
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging.Screens;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Mine;
using Game.Modes;
using Game.Modes.Screens;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Screens;
using Game.Social;
using Game.Tutorials;
using Game.Ui;

namespace Game.App;

/// <summary>
/// Creates the managers and initializes them in dependency order, then enters the game.
/// A failure is shown to the player, so the loading screen never hangs.
/// </summary>
public sealed class BootInitializer : Component
{
    private const int MaxTweens = 3125, MaxSequences = 50;

    /// <summary>
    /// BootScene sets this when it creates the component. It chooses the flow to enter at the end,
    /// and Main also starts the asset prefetch in Init.
    /// </summary>
    public InitializationMode InitializationMode { get; init; }

    /// <summary>In the order in which they update.</summary>
    internal static IEnumerable<Component> CreateManagers() =>
    [
        new LoadingPanel(), new LoadingScreen(), new SceneFlowManager(), new DebuggerController(), new DataManager(static () => new VaskDB()),
        new ConfigurationManager(), new OmbreluxIntegrationManager(), new CrashReportIntegrationManager(), new AppManager(), new AppManagerUIController(),
        new AdManager(), new PavlorAdvertisementManager { Network = new HouseAdNetwork() }, new RewardedAdUIManager(),
        new NotificationManager(), new AppRatingManager(), new ObjectPoolManager(), new DamageNumbersManager(), new SocialManager(),
        new EnergyManager(), new CurrencyManager(),
        new HeroManager(), new TimelinePassManager(), new TowerManager(), new MineManager(), new ChampionsManager(),
        new PetsManager(),
        new CardManager(), new MissionManager(), new AbilityManager(), new OfferManager(), new TalentManager(),
        new TimelineAddressableManager(),
        new StatsCalculator(), new PlayerRatingCalculator(), new TutorialManager(), new FocusManager(),
        new AudioManager(), new FeedbackManager(), new SaveFailureNotice(),
    ];

    /// <summary>
    /// Boot is an iterator, so this call only creates it; its steps run as the loading panel's
    /// wrapper advances them, for as long as this component is alive.
    /// </summary>
    protected override void OnEnabled() => RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(Boot()));

    private IEnumerator<Wait> Boot()
    {
        LoadingPanel.Instance.ShowLoadingPanel();
        Tween.SetCapacity(MaxTweens, MaxSequences);
        yield return Wait.For(new OmbreluxUI().Init());
        // The remote flag is read only if IsAlwaysEnabled is false, with false as its fallback.
        DebuggerController.Instance.Init(DebuggerController.IsAlwaysEnabled || RemoteConfig.GetBool("debugger_enabled", false));
        EventBusManager.Instance.Init();
        // Waits for the whole nested sequence, so no scene is entered before the last manager is
        // initialized.
        yield return Wait.For(Init());
        EnterGameFlow();
    }

    private IEnumerator<Wait> Init()
    {
        // Order matters: saved game, then configuration, then the clock.
        DataManager.Instance.Init();
        // Remote values replace the table's defaults here, so the managers below start with the
        // final settings. It also raises OnRemoteConfigurationCompleted, which a later subscriber
        // would miss.
        ConfigurationManager.Instance.Init();
        if (InitializationMode == InitializationMode.Main)
        {
            // Started without waiting for it, and skipped for Battle and Dungeon, which enter
            // other scenes.
            TimelineAddressableController.PrefetchMainGameAssets();
        }

        OmbreluxIntegrationManager.Instance.Init();
        yield return Wait.For(AppManager.Instance.Init(TimeServiceFactory.Create()));

        AdManager.Instance.Init();
        NotificationManager.Instance.Init();
        AppRatingManager.Instance.Init();
        ObjectPoolManager.Instance.Init();
        // Needs the pool manager from the line above, because the effects register with its
        // GameplayPoolData.
        RunEffects.Current.RegisterPools(ObjectPoolManager.Instance.GameplayPoolData);
        DamageNumbersManager.Instance.Init();
        yield return Wait.For(SocialManager.Instance.Init());

        Object.GetOrAdd<DataDailyCalculator>().Init();
        EnergyManager.Instance.Init();
        // Passes a function instead of a value, so the currency type is looked up in the current
        // era whenever it is called.
        CurrencyManager.Instance.Init(static () => GameplayRuntimeConfig.CurrentEra.IdleCurrencyType);
        HeroManager.Instance.Init();
        TimelinePassManager.Instance.Init();
        TowerManager.Instance.Init();
        MineManager.Instance.Init();
        // Receives the pass manager as an argument, so TimelinePassManager must be initialized
        // first.
        yield return Wait.For(ChampionsManager.Instance.Init(TimelinePassManager.Instance));
        yield return Wait.For(PetsManager.Instance.Init());

        CardManager.Instance.Init();
        AbilityManager.Instance.Init();
        OfferManager.Instance.Init();
        TalentManager.Instance.Init();
        yield return Wait.For(TimelineAddressableManager.Instance.Init());

        // Reads the controllers of heroes, champions and offers, so it stays below the Init calls
        // of those three managers.
        InitStatsCalculator();
        PlayerRatingCalculator.Instance.Init();
        InitUI();
        TutorialManager.Instance.Init();
        FocusManager.Instance.Init();
    }

    /// <summary>Pets, cards and talents register their stat sources in their own Init.</summary>
    private static void InitStatsCalculator() => StatsCalculator.Instance.RegisterStatControllers(
    [
        .. HeroManager.Instance.StatsControllers,
        .. ChampionsManager.Instance.StatsControllers,
        .. OfferManager.Instance.StatsControllers,
    ]);

    private static void InitUI()
    {
        // BootScene creates the UIManager on a separate object. Without one the boot continues
        // with a log entry, and the rating prompt is not hooked to the menu.
        if (Scenes.Find<UIManager>() is { } uiManager)
        {
            uiManager.Init();
            uiManager.OnMenuEntered += static () => AppRatingManager.Instance.TryTriggerRateUs();
        }
        else
        {
            Log.Write("UI Manager is not active on scene");
        }
    }

    private void EnterGameFlow()
    {
        // Each call starts a scene load and returns, so Boot ends without waiting for the new
        // scene. Main has no case of its own and takes the default branch, which loads GameScene.
        switch (InitializationMode)
        {
            case InitializationMode.Battle:
                SceneFlowManager.Instance.EnterBattleGameFlow();
                break;
            case InitializationMode.Dungeon:
                SceneFlowManager.Instance.EnterDungeonGameFlow();
                break;
            default:
                SceneFlowManager.Instance.EnterMainGameFlow();
                break;
        }
    }
}
