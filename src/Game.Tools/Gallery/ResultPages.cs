using System.Numerics;
using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tools;

/// <summary>The screens that follow a run, and the timeline.</summary>
internal sealed class ResultPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        LevelEnd("level-end"),
        LevelEnd("level-end-tutorial", coins: 18) with { Progress = (1, 1, 1), Ready = GalleryPage.Shows<ContinueButton> },
        WallEnd("level-end-further", last: 9, broken: 10),
        WallEnd("level-end-great-run", last: 12, broken: 10) with { Open = RecruitEveryone },
        WallEnd("level-end-short", last: 16, broken: 10, power: 80_000) with { Progress = (3, 1, 2) },
        WallEnd("level-end-losses", last: 16, broken: 10) with { Open = LoseHalf },
        WallEnd("level-end-near-miss", last: 16, broken: 20),
        WallEnd("level-end-golden-lane", last: 9, broken: 0) with { Script = RunIntoGoldenLane },
        LevelEnd("level-end-first-era") with { Progress = (1, 1, 3), Ready = GalleryPage.Shows<ContinueButton> },
        LevelEnd("level-end-broken-wall", broken: 10),
        LevelEnd("level-end-no-videos") with { Open = UseUpVideos },
        LevelEnd("level-end-no-offers") with { Open = UseUpVideos, Save = static save => save.Root.PlayerData.Diamond = 0, Ready = GalleryPage.Shows<ContinueButton> },
        LevelEnd("level-end-bonus", coins: 8.7e11f) with { Progress = (3, 1, 2), Open = static () => StatsCalculator.Instance.RegisterStatController(new Bonus()) },
        LevelEnd("level-end-hard") with { Progress = (1, 6, 4) },
        LevelEnd("level-end-boss") with { Progress = (1, 6, 5), Script = LoseToTheBoss },
        new("era-won") { Progress = (1, 2, 7), Script = WinEra }, // for --film: from the last wall layer to the next home screen
        Unlock("era-unlocked", (1, 4, 7)),
        Unlock("era-unlocked-hard", (2, 2, 7)),
        new("era-hard-welcome") { Progress = (1, 6, 1), Ready = GalleryPage.Shows<HardEraWelcomePanel>, SettleSeconds = 1.1f },
        Unlock("timeline-completed", (1, 6, 5)),
        Unlock("timeline-unlocked", (1, 6, 5)) with { Script = BeginTimeline },
        new("timeline-showcase") { Progress = (2, 2, 1), Open = static () => UIManager.Instance.GetDialog<TimelineShowcaseContainer>().Init() },
    ];

    private static GalleryPage LevelEnd(string name, float coins = 1284, int broken = 0) => new(name)
    {
        Progress = (1, 4, 7),
        Script = () => FinishRun(coins, static () => GameManager.Instance.GoalController!.LevelCompletedActions(), broken),
        Ready = GalleryPage.Shows<NoThanksButton>,
        SettleSeconds = 0.7f,
    };

    private static GalleryPage Unlock(string name, (int, int, int) progress) => new(name)
    {
        Progress = progress,
        Script = CompleteEra,
        Ready = GalleryPage.Shows<ContinueButton>,
    };

    private static IEnumerator<Wait> CompleteEra() => FinishRun(1284, static () => GameManager.Instance.GoalController!.EraCompletedActions());

    private static IEnumerator<Wait> BeginTimeline()
    {
        yield return Wait.For(CompleteEra());
        yield return Wait.For(Bot.Tap("CONTINUE"));
        yield return Wait.Seconds(4);
    }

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

    private static IEnumerator<Wait> RunIntoGoldenLane()
    {
        GameManager.Instance.StartGame();
        var player = GameManager.Instance.PlayerManager!;
        player.GetCrowdController().IncreaseWarriorCount(40, 12);
        player.TeleportToFinishLine();
        var lane = HexagonLevelEndController.Current!.Layers[0].Hexagons.MaxBy(static block => block.Coins)!;
        player.WorldPosition = player.WorldPosition with { X = lane.WorldPosition.X };
        yield return Wait.Until(static () => !GameManager.Instance.IsRunning);
    }

    private static IEnumerator<Wait> LoseToTheBoss()
    {
        yield return Wait.For(EraPages.HurtBoss());
        Earn(CurrencyType.Coin, 1284);
        GameManager.Instance.EndGame(GameManager.Instance.GoalController!.LevelFailedActions(), 0);
    }

    /// <param name="last">The layers that the run before broke, which was the best of its era.</param>
    /// <param name="power">That run's, before the road.</param>
    private static GalleryPage WallEnd(string name, int last, int broken, float power = 350) => LevelEnd(name, broken: broken) with
    {
        Save = save =>
        {
            save.Get<PlayerData>().LastBrokenLayers = last;
            save.Get<PlayerData>().LastRoadGrowth = 4;
            save.Get<PlayerData>().LastPower = power;
            save.Get<PlayerData>().highScore = last;
        },
    };

    /// <summary>In the first run that earns anything worth mentioning.</summary>
    private static void RecruitEveryone()
    {
        CoinRecord.Update(1);
        GameManager.Instance.StartGame();
        GameManager.Instance.PlayerManager!.GetCrowdController().IncreaseWarriorCount(20);
    }

    private static void LoseHalf()
    {
        GameManager.Instance.StartGame();
        var crowd = GameManager.Instance.PlayerManager!.GetCrowdController();
        crowd.IncreaseWarriorCount(20);
        crowd.ChangeCrowdCount(-crowd.Warriors.Count / 2);
    }

    private static void BreakWall(int layers)
    {
        var wall = HexagonLevelEndController.Current!;
        foreach (var layer in wall.Layers.Take(layers))
        {
            layer.Hexagons[0].Hit(new HitInfo(float.MaxValue, null));
        }

        var next = wall.Layers[layers].Hexagons[0];
        next.Hit(new HitInfo(next.HexHealth * 0.7f, null));
    }

    private static void UseUpVideos()
    {
        var source = RwSourcesContainer.Current.MultiplyCurrency;
        for (int i = 0; i < source.DailyLimit; i++)
        {
            AdData.Current.IncrementDailyCount(source.Guid);
        }
    }

    private static IEnumerator<Wait> FinishRun(float coins, Func<EndActions> ending, int brokenLayers = 0)
    {
        GameManager.Instance.StartGame();
        yield return Wait.Seconds(0.5f);
        Earn(CurrencyType.Coin, coins * 0.4f);
        GameManager.Instance.PlayerManager!.ChangeSection(SectionType.LevelEndShooter);
        Earn(CurrencyType.Coin, coins * 0.6f);
        if (brokenLayers > 0)
        {
            BreakWall(brokenLayers);
        }

        Earn(CurrencyType.Diamond, 6);
        yield return Wait.Seconds(1.5f);
        GameManager.Instance.EndGame(ending(), 0);
    }

    private static void Earn(CurrencyType currency, float amount) => RunRewards.Grant(
        currency, amount, GameManager.Instance.PlayerManager!.WorldPosition + new Vector3(0, 2, 4), CurrencyParticleType.WorldPositionMultiple3D);

    private sealed class Bonus : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

        public override float GetStat(StatType statType) => statType is StatType.LevelEndCoinMultiplier or StatType.LevelEndDiamondMultiplier ? 1 : 0;
    }
}
