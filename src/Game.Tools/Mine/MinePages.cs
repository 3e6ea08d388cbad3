using Engine;
using Game.Data;
using Game.Mine;
using Game.Mine.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The mine's board, its tools in action, and its dialogs.</summary>
internal sealed class MinePages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Page("mine-fresh", depth: 8),
        Page("mine-board", depth: 34) with { Script = static () => MineDigger.Dig(moves: 9) },
        Page("mine-hit", depth: 8) with { Script = static () => Bot.TapAt(Panel.BoardView.GridToWorldPosition(new(6, 2))), SettleSeconds = 0.12f },
        Page("mine-aim", depth: 80) with { Script = static () => DragTool(CurrencyType.Dynamite, drops: false) },
        Page("mine-blast", depth: 80) with { Script = static () => DragTool(CurrencyType.Dynamite, drops: true), SettleSeconds = 0.75f },
        Page("mine-drill", depth: 80) with { Script = static () => DragTool(CurrencyType.Drill, drops: true), SettleSeconds = 0.45f },
        Page("mine-chest-locked", depth: 36),
        Page("mine-chest-claimable", depth: 36) with { Script = DigToChest },
        Page("mine-no-tools", depth: 98_808, tools: 0),
        Dialog<MineShopDialog>("mine-shop", depth: 8),
        Dialog<OutOfPickaxeOfferDialog>("mine-out-of-tools", depth: 8),
        Dialog<MineFeatureInfoDialog>("mine-info", depth: 8) with { SettleSeconds = 5 },
        Dialog<MineFundDialog>("mine-fund", depth: 52),
        Dialog<MineFundDialog>("mine-fund-last", depth: 2000) with { Script = BuyLastFund },
        Page("mine-fund-offer", depth: 252) with { Script = OpenOffer },
        Page("mine-digging", depth: 20) with { Open = KeepDigging },
        TutorialStage("mine-tutorial-forced", 5),
        TutorialStage("mine-tutorial-free", 7),
        TutorialStage("mine-tutorial-back", 10),
        TutorialStage("mine-tutorial-research", 15),
    ];

    private static MinePanel Panel => MineDigger.Panel;

    private static GalleryPage Page(string name, int depth, int tools = 18) => new(name)
    {
        Progress = (2, 4, 2),
        Save = save =>
        {
            var mine = save.Get<MineSystemPersistentData>();
            var player = save.Get<PlayerData>();
            mine.TopRowIndex = depth - MineGrid.VisualRows;
            mine.NextPickaxeRegenerationStartTime = Time.UtcNow.UtcDateTime;
            player.MinePickaxe = tools;
            player.MineDrill = tools / 9;
            player.MineDynamite = tools / 9;
        },
        Open = static () => MineManager.Instance.EnterMineEnvironment(),
        Ready = GalleryPage.Shows<MinePanel>,
    };

    private static GalleryPage Dialog<T>(string name, int depth)
        where T : DialogBase, new() => Page(name, depth) with
        {
            Open = static () =>
            {
                MineManager.Instance.EnterMineEnvironment();
                UIManager.Instance.GetDialog<T>().Init();
            },
            SettleSeconds = 1.5f,
        };

    private static GalleryPage TutorialStage(string name, int stage) =>
        TutorialPages.AtStage(TutorialScenario.All().First(static scenario => scenario.Type == TutorialType.Mine), stage) with { Name = name };

    /// <summary>For films: the digging goes on after the page is ready.</summary>
    private static void KeepDigging()
    {
        MineManager.Instance.EnterMineEnvironment();
        Host.Current.Run(MineDigger.Dig(moves: 18, pauseSeconds: 0.3f));
    }

    private static IEnumerator<Wait> DragTool(CurrencyType tool, bool drops)
    {
        yield return Wait.Frame;
        Host.Current.Press(Panel.Toolbar.Find(tool)!.GetCanvasCenter());
        yield return Wait.Frame;
        Host.Current.Move(Panel.BoardView.GridToWorldPosition(new(4, 2)));
        yield return Wait.Frame;
        if (drops)
        {
            Host.Current.Release();
        }
    }

    private static IEnumerator<Wait> DigToChest()
    {
        yield return Wait.Frame;
        var chest = MineGrid.GetAllCells().First(static position => Panel.BoardView[position].HasChest);
        Panel.BoardView.Play(MineManager.Instance.MineBoard.OnBoardChanged(MineCellEffector.DrillEffector, chest)!);
        yield return Wait.Seconds(2.5f);
    }

    private static IEnumerator<Wait> BuyLastFund()
    {
        yield return Wait.Frame;
        MineManager.Instance.MineFundController.SetUserPremium(MineManager.Instance.MineFundController.CurrentFundIndex);
    }

    private static IEnumerator<Wait> OpenOffer()
    {
        yield return Wait.For(Bot.Tap(Panel.MineFundButton));
        yield return Wait.For(Bot.Tap("ACTIVATE"));
    }
}
