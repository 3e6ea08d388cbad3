using System.Numerics;
using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The screens that follow a run, and the timeline.</summary>
internal sealed class ResultPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        LevelEnd("level-end"),
        LevelEnd("level-end-first-era") with { Progress = (1, 1, 3), Ready = GalleryPage.Shows<ContinueButton> },
        LevelEnd("level-end-no-videos") with { Open = UseUpVideos },
        LevelEnd("level-end-two-offers") with { Remote = new() { ["enable_double_multiplier_button"] = "true" } },
        LevelEnd("level-end-two-offers-no-videos") with { Remote = new() { ["enable_double_multiplier_button"] = "true" }, Open = UseUpVideos },
        LevelEnd("level-end-bonus", coins: 8.7e11f) with { Progress = (3, 1, 2), Open = static () => StatsCalculator.Instance.RegisterStatController(new Bonus()) },
        LevelEnd("level-end-hard") with { Progress = (1, 6, 2) },
        new("era-won") { Progress = (1, 2, 7), Script = WinEra }, // for --film: from the last wall layer to the next home screen
        Unlock("era-unlocked", (1, 4, 7)),
        Unlock("era-unlocked-hard", (2, 2, 7)),
        new("era-hard-welcome") { Progress = (1, 6, 1), Ready = GalleryPage.Shows<HardEraWelcomePanel>, SettleSeconds = 1.1f },
        Unlock("timeline-completed", (1, 6, 3)) with { Ready = GalleryPage.Shows<TimelineUnlockPanel>, SettleSeconds = 0.7f },
        Unlock("timeline-unlocked", (1, 6, 3)),
        new("era-view") { Progress = (2, 2, 7), Script = OpenEraView, Ready = GalleryPage.Shows<ContinueButton> },
        new("timeline-showcase") { Progress = (2, 2, 1), Open = static () => UIManager.Instance.GetDialog<TimelineShowcaseContainer>().Init() },
    ];

    private static GalleryPage LevelEnd(string name, float coins = 1284) => new(name)
    {
        Progress = (1, 4, 7),
        Script = () => FinishRun(coins, RunResult.LevelCompleted),
        Ready = GalleryPage.Shows<NoThanksButton>,
        SettleSeconds = 0.7f,
    };

    private static GalleryPage Unlock(string name, (int, int, int) progress) => new(name)
    {
        Progress = progress,
        Script = CompleteEra,
        Ready = GalleryPage.Shows<ContinueButton>,
    };

    private static IEnumerator<Wait> CompleteEra() => FinishRun(1284, RunResult.EraCompleted);

    private static IEnumerator<Wait> WinEra()
    {
        GameManager.Instance.StartGame();
        var player = GameManager.Instance.PlayerManager!;
        var wall = HexagonLevelEndController.Current!;
        player.GetCrowdController().IncreaseWarriorCount(30, 12);
        player.TeleportToFinishLine();
        foreach (var hexagon in wall.Layers.SkipLast(3).SelectMany(static layer => layer.Hexagons).ToArray())
        {
            hexagon.Hit(new HitInfo(float.MaxValue, null));
        }

        yield return Wait.Until(() => wall.Layers[^2].IsAnyHexagonsKilled || !GameManager.Instance.IsRunning);
        Host.Current.Run(Bot.Settle());
    }

    private static IEnumerator<Wait> OpenEraView() => Bot.Tap(Scenes.Find<TimelineButton>()!.FindInTree<Button>()!);

    private static void UseUpVideos()
    {
        var source = RwSourcesContainer.Current.MultiplyCurrency;
        for (int i = 0; i < source.DailyLimit; i++)
        {
            AdData.Current.IncrementDailyCount(source.Guid);
        }
    }

    private static IEnumerator<Wait> FinishRun(float coins, RunResult result)
    {
        GameManager.Instance.StartGame();
        yield return Wait.Seconds(0.5f);
        Earn(CurrencyType.Coin, coins);
        Earn(CurrencyType.Diamond, 6);
        yield return Wait.Seconds(1.5f);
        GameManager.Instance.EndGame(result, 0);
    }

    private static void Earn(CurrencyType currency, float amount) => RunRewards.Grant(
        currency, amount, GameManager.Instance.PlayerManager!.WorldPosition + new Vector3(0, 2, 4), CurrencyParticleType.WorldPositionMultiple3D);

    private sealed class Bonus : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

        public override float GetStat(StatType statType) => statType is StatType.LevelEndCoinMultiplier or StatType.LevelEndDiamondMultiplier ? 1 : 0;
    }
}
