using Engine;

namespace Game;

/// <summary>
/// Initializes the managers in dependency order, then enters the game.
/// A failure is shown to the player, so the loading screen never hangs.
/// </summary>
public sealed class BootInitializer : Component
{
    private const int MostTweens = 3125, MostSequences = 50;

    private readonly List<string> _calls = [];

    public InitializationMode InitializationMode { get; init; }

    /// <summary>Names of the managers initialized so far, in order.</summary>
    public IReadOnlyList<string> Calls => _calls;

    protected override void OnEnabled() => RunWhileAlive(LoadingPanel.Instance.Guard(Boot()));

    private IEnumerator<Wait> Boot()
    {
        LoadingPanel.Instance.ShowLoadingPanel();
        Tween.SetCapacity(MostTweens, MostSequences);
        yield return Wait.For(new OmbreluxUI().Init());
        DebuggerController.Instance.Init(VaskLogger.IsDebugBuild || RemoteConfig.GetBool("debugger_enabled", false));
        EventBusManager.Instance.Init();
        yield return Wait.For(Init());
        EnterGameFlow();
    }

    private IEnumerator<Wait> Init()
    {
        // Order matters: saved game, then configuration, then the clock.
        Call(DataManager.Instance.Init);
        Call(GameplayRuntimeConfig.Instance.Refresh);
        Call(ConfigurationManager.Instance.Init);
        Call(OmbreluxIntegrationManager.Instance.Init);
        yield return Call(AppManager.Instance.Init);

        Call(AdManager.Instance.Init);
        Call(NotificationManager.Instance.Init);
        Call(AppRatingManager.Instance.Init);
        Call(ObjectPoolManager.Instance.Init);
        Call(DamageNumbersManager.Instance.Init);
        yield return Call(SocialManager.Instance.Init);

        Call(Object.GetOrAdd<DataDailyCalculator>().Init);
        Call(EnergyManager.Instance.Init);
        Call(CurrencyManager.Instance.Init);
        Call(HeroManager.Instance.Init);
        Call(() => TimelinePassManager.Instance.Init(ConfigurationManager.Instance), nameof(TimelinePassManager));
        Call(TowerManager.Instance.Init);
        Call(MineManager.Instance.Init);
        yield return Call(() => ChampionsManager.Instance.Init(TimelinePassManager.Instance), nameof(ChampionsManager));

        yield return Call(PetsManager.Instance.Init);

        Call(CardManager.Instance.Init);
        Call(AbilityManager.Instance.Init);
        Call(OfferManager.Instance.Init);
        Call(TalentManager.Instance.Init);
        yield return Call(TimelineAddressableManager.Instance.Init);

        InitStatsCalculator();
        Call(PlayerRatingCalculator.Instance.Init);
        InitUI();
        Call(TutorialManager.Instance.Init);
        Call(FocusManager.Instance.Init);
    }

    /// <summary>Pets, cards and talents register their stat sources in their own Init.</summary>
    private static void InitStatsCalculator() => StatsCalculator.Instance.RegisterStatControllers(
    [
        .. HeroManager.Instance.StatsControllers,
        .. ChampionsManager.Instance.StatsControllers,
        .. OfferManager.Instance.StatsControllers,
    ]);

    private void InitUI()
    {
        if (Scenes.Find<UIManager>() is { } uiManager)
        {
            Call(uiManager.Init);
        }
        else
        {
            Log.Write("UI Manager is not active on scene");
        }
    }

    private void EnterGameFlow()
    {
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

    private void Call(Action init, string? manager = null)
    {
        _calls.Add(manager ?? init.Method.DeclaringType!.Name);
        init();
    }

    private Wait Call(Func<IEnumerator<Wait>> init, string? manager = null)
    {
        _calls.Add(manager ?? init.Method.DeclaringType!.Name);
        return Wait.For(init());
    }
}
