using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Mine;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The situations that the benchmark measures. Each page's name is the prefix of its figures.</summary>
public static class BenchmarkPages
{
    private const int FramesPerSlide = 20, InventoryItems = 500, Chests = 100;

    /// <summary>Longer than what is measured, so that nothing appears there for the first time.</summary>
    private const float RehearsalSeconds = 12;

    /// <summary>A late game at the home screen, with the hardest level of each mode up next.</summary>
    public static GalleryPage Home { get; } = new("menu")
    {
        Progress = (6, 2, 3),
        Save = static save =>
        {
            var levels = save.Get<LevelData>();
            levels.BattleIndex = 4;
            levels.BattleLevelIndex = 3;
            levels.DungeonIndex = 5;
            levels.DungeonLevelIndex = 2;
            levels.TowerFloorIndex = 199;
        },
        Script = Bot.Settle,
    };

    public static GalleryPage Fight { get; } = Home with { Name = "fight", Script = BenchmarkScene.StartFight };

    public static IReadOnlyList<(string Name, Action Enter)> Modes { get; } =
    [
        ("battle", static () => SceneFlowManager.Instance.EnterBattleGameFlow()),
        ("dungeon", static () => SceneFlowManager.Instance.EnterDungeonGameFlow()),
        ("tower", static () => SceneFlowManager.Instance.EnterTowerGameFlow()),
    ];

    /// <summary>Scenes that go on for a while, measured frame by frame.</summary>
    public static IEnumerable<GalleryPage> SteadyScenes =>
    [
        .. Modes.Select(static mode => Home with { Name = mode.Name, Script = () => PlayMode(mode.Enter) }),
        Home,
        Home with { Name = "slide", Script = static () => SettleAndRun(KeepSliding()) },
        Home with { Name = "mine", Script = EnterMine },
        Home with { Name = "inventory_scroll", Script = ScrollInventory },
    ];

    /// <summary>Actions that do much at once. <c>Page</c> prepares one, and <c>Act</c> is measured by its longest frame.</summary>
    public static IEnumerable<(GalleryPage Page, Func<IEnumerator<Wait>> Act)> Bursts =>
    [
        (Home with { Name = "inventory_open", Script = FillInventory }, AutoNavigator.GoTo<HeroTab>),
        (Home with { Name = "merge_all", Script = OpenMergeDialog }, static () => TapAndWatch(MergeDialog.MergeAllButton)),
        (Home with { Name = "open_all", Script = OpenFirstChest }, static () => TapAndWatch(ChestPanel.OpenAllButton)),
    ];

    private static HeroTab HeroTab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    private static HeroItemV2MergeDialog MergeDialog => HeroTab.GetDialog<HeroItemV2MergeDialog>();

    private static HeroChestOpeningPanel ChestPanel => UIManager.Instance.GetDialog<HeroChestOpeningPanel>();

    public static IEnumerator<Wait> EnterMode(Action enter)
    {
        var previous = ChallengeRun.Current;
        enter();
        yield return Wait.For(Bot.WaitFor(() => ChallengeRun.Current is { IsReady: true } run && run != previous, "the mode's level"));
    }

    public static IEnumerator<Wait> ReturnHome()
    {
        SceneFlowManager.Instance.EnterMainGameFlow();
        yield return Wait.For(Bot.WaitFor(AutoPlayer.IsAtHome, "the home screen"));
    }

    internal static IEnumerator<Wait> FillInventory()
    {
        yield return Wait.For(Bot.Settle());
        HeroSaves.CollectMany(InventoryItems);
    }

    internal static IEnumerator<Wait> EnterMine()
    {
        yield return Wait.For(Bot.Settle());
        MineManager.Instance.EnterMineEnvironment();
        yield return Wait.For(Bot.CloseModals());
    }

    /// <summary>The level is played twice, because the first time fills the pools and buffers.</summary>
    private static IEnumerator<Wait> PlayMode(Action enter)
    {
        TowerConfig.Current.BossMovementSpeed /= 2; // the boss's arrival ends the fight
        yield return Wait.For(BenchmarkScene.EquipCompanions());
        yield return Wait.For(StartMode(enter));
        yield return Wait.Seconds(RehearsalSeconds);
        yield return Wait.For(StartMode(enter));
    }

    private static IEnumerator<Wait> StartMode(Action enter)
    {
        yield return Wait.For(EnterMode(enter));
        ChallengeRun.Current!.TryStart();
        BenchmarkScene.FillCrowd(Scenes.Find<SideModePlayer>()!.GetCrowdController());
        Scenes.Find<TowerBoss>()?.ToggleInvincibility(true);
    }

    private static IEnumerator<Wait> SettleAndRun(IEnumerator<Wait> endless)
    {
        yield return Wait.For(Bot.Settle());
        Host.Current.Run(endless);
    }

    private static IEnumerator<Wait> KeepSliding()
    {
        var navigation = UIManager.Instance.Navigation;
        for (int frame = 0; ; frame++)
        {
            navigation.SlideTo(navigation.Panels[frame / FramesPerSlide % navigation.Panels.Count].NavigationState);
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> ScrollInventory()
    {
        yield return Wait.For(FillInventory());
        yield return Wait.For(AutoNavigator.GoTo<HeroTab>());
        Host.Current.Run(KeepScrolling(HeroTab.FindInTree<HeroPanelScrollRect>()!));
    }

    /// <summary>Two seconds down and two up, at the speed of a fast flick.</summary>
    private static IEnumerator<Wait> KeepScrolling(HeroPanelScrollRect sheet)
    {
        for (int frame = 0; ; frame++)
        {
            sheet.ChangeHeight(frame / 120 % 2 == 0 ? 50 : -50);
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> OpenMergeDialog()
    {
        yield return Wait.For(FillInventory());
        yield return Wait.For(AutoNavigator.GoTo<HeroTab>());
        MergeDialog.Init();
    }

    private static IEnumerator<Wait> OpenFirstChest()
    {
        yield return Wait.For(FillInventory());
        CurrencyManager.Instance.SetCurrency(new(CurrencyType.CommonKey, Chests + 1));
        yield return Wait.For(HeroBot.GoToChests());
        ChestPurchase.TryPurchaseChest(ChestData.Common);
        yield return Wait.Seconds(4);
    }

    private static IEnumerator<Wait> TapAndWatch(Element button)
    {
        yield return Wait.For(Bot.Tap(button));
        yield return Wait.Seconds(6);
    }
}
