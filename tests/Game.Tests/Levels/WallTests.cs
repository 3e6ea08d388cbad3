using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class WallTests
{
    [Fact]
    public void TheWallGetsHarderLayerByLayerAndPaysForEachBlockOnce()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var content = GameContent.Current.Timelines.GetTimelineByIndex(0).Eras;
        int previous = GameContent.Current.Balance.PreviousHexLayers;
        Assert.Equal(previous + content[1].LevelEndHexData.length, game.Wall.Layers.Count);
        var healths = game.Wall.Layers.Select(layer => layer.Hexagons[1].HexHealth).ToList();
        Assert.Equal(healths.Order().Distinct(), healths);

        var hexagon = game.Wall.Layers[0].Hexagons[1];
        hexagon.Hit(new HitInfo(healths[0] - 1, null));
        Assert.False(hexagon.IsKilled);
        hexagon.Hit(new HitInfo(0.1f, null));
        hexagon.Hit(new HitInfo(99, null), punchMultiplier: 3);
        Assert.Equal((true, hexagon.Value), (hexagon.IsKilled, game.PlayerData.money));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void TheWallRisesInSmallStepsAndItsPayNeverFalls(int timeline, int era)
    {
        using var game = TestGame.Start(timeline: timeline, era: era);
        foreach (var lane in Enumerable.Range(0, 3).Select(lane => game.Wall.Layers.Select(layer => layer.Hexagons[lane]).ToList()))
        {
            Assert.All(lane.Zip(lane.Skip(1)), static pair => Assert.InRange(pair.Second.InitialHealth / pair.First.InitialHealth, 1.1f, 1.4f));
            Assert.Equal(lane.Select(static block => block.Value).Order(), lane.Select(static block => block.Value));
        }
    }

    [Fact]
    public void EachLaneHasAnAdvantageAndTheMiddleNeverPaysTheMostCoins()
    {
        var richest = new HashSet<int>();
        foreach (int run in Enumerable.Range(16, 8))
        {
            using var game = TestGame.OnEmptyRoad(era: 3, save: save => save.LevelData.globalLevelIndex = run);
            game.Crowd.IncreaseWarriorCount(30);
            game.StartRun();
            game.Player.Upgrade(10, UpgradeType.FireRate);
            game.Player.TeleportToFinishLine();
            game.Player.WorldPosition -= new Vector3(0, 0, 50);
            game.Wait(0.5f);
            var signs = game.Wall.Layers[0].Hexagons.ConvertAll(static block => block.FindInTree<LaneSign>()!);
            Assert.All(signs, sign => Assert.DoesNotContain(signs, other =>
                other != sign && other.Layers >= sign.Layers && other.Coins >= sign.Coins && other.Diamonds >= sign.Diamonds));
            richest.Add(signs.Index().MaxBy(static sign => sign.Item.Coins).Index);
        }

        Assert.Equal([0, 2], richest.Order());
    }

    [Fact]
    public void TheNumberOfABlockUnderFireCountsDownToTheLastHit()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var block = game.Wall.Layers[^1].Hexagons[1];
        var label = block.FindInTree<Label>()!;
        Assert.EndsWith("K", label.Text);
        foreach (int health in (ReadOnlySpan<int>)[950, 120, 7])
        {
            block.Hit(new HitInfo(block.HexHealth - health, null));
            Assert.Equal($"{health}", label.Text);
        }
    }

    [Fact]
    public void TheBrokenPartOfTheNextLayerPaysItsShareOnceWhenTheRunEnds()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.StartRun();
        var block = game.Wall.Layers[0].Hexagons[2];
        block.Hit(new HitInfo(block.HexHealth * 0.75f, null));
        Assert.Equal(0, game.PlayerData.money);
        GameManager.Instance.EndGame(SectionType.LevelEndShooter, 0);
        Assert.Equal((int)(0.75f * block.Value), game.PlayerData.money);
        Assert.Equal(game.PlayerData.money, CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        block.Hit(new HitInfo(1e9f, null)); // a skill that was already under way
        Assert.Equal(block.Value, game.PlayerData.money);
    }

    [Fact]
    public void TheFirstHitsInALaneWithDiamondsBringOneAndTheRestFollows()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.StartRun();
        var block = game.Wall.Layers[0].Hexagons.First(static hexagon => hexagon.Diamonds > 0);
        float before = game.PlayerData.Diamond;
        block.Hit(new HitInfo(block.HexHealth * 0.1f, null));
        GameManager.Instance.EndGame(SectionType.LevelEndShooter, 0);
        Assert.Equal(before + 1, game.PlayerData.Diamond);
        block.Hit(new HitInfo(1e9f, null));
        Assert.Equal(before + block.Diamonds, game.PlayerData.Diamond);
    }

    [Fact]
    public void LayersThatARunBrokeOrFellAtAreWeakerForTheNextOne()
    {
        var (fresh, cracked) = (GetHealths(highScore: 0), GetHealths(highScore: 4));
        Assert.All(fresh.Zip(cracked).Take(5), static layer => Assert.InRange(layer.Second, 1, 0.9 * layer.First));
        Assert.Equal(fresh.Skip(5), cracked.Skip(5));

        static List<float> GetHealths(int highScore)
        {
            using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.PlayerData.highScore = highScore);
            return [.. game.Wall.Layers.Skip(GameContent.Current.Balance.PreviousHexLayers).Select(static layer => layer.Hexagons[1].HexHealth)];
        }
    }

    [Fact]
    public void AWallThatStopsAPlayerForLongWearsDownInEveryLayer()
    {
        var fresh = GetHealths(runs: 0);
        Assert.Equal(fresh, GetHealths(runs: 6));
        Assert.All(fresh.Zip(GetHealths(runs: 15)), static layer => Assert.InRange(layer.Second / layer.First, 0.01f, 0.6f));

        static List<float> GetHealths(int runs)
        {
            using var game = TestGame.OnEmptyRoad(level: runs + 1, era: 2);
            return [.. game.Wall.Layers.Select(static layer => layer.Hexagons.Min(static hexagon => hexagon.HexHealth))];
        }
    }

    [Fact]
    public void ARunThatNeverReachesAWornOutWallEarnsNothingFromIt()
    {
        using var game = TestGame.OnEmptyRoad(level: 40, era: 2);
        game.StartRun();
        GameManager.Instance.EndGame(SectionType.Shooter, 0);
        Assert.Equal(0, game.PlayerData.money);
    }

    [Fact]
    public void OneSideOfTheWallIsTheWeakestAllTheWayAndTheLanesChangeFromRunToRun()
    {
        var runs = Enumerable.Range(10, 8).Select(static run =>
        {
            using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.LevelData.globalLevelIndex = run);
            int weakest = Assert.Single(game.Wall.Layers.Select(static layer => layer.Hexagons.Index().MinBy(static hexagon => hexagon.Item.HexHealth).Index).Distinct());
            return (Weakest: weakest, Lanes: string.Join(' ', game.Wall.Layers[^1].Hexagons.Select(static hexagon => hexagon.HexHealth)));
        }).ToList();
        Assert.Equal([0, 2], runs.Select(static run => run.Weakest).Distinct().Order());
        Assert.All(runs.Zip(runs.Skip(1)), static pair => Assert.NotEqual(pair.First.Lanes, pair.Second.Lanes));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HarderLanesPayMoreAndSoDoDeeperLayers(bool hasFewerDiamonds)
    {
        foreach (int run in Enumerable.Range(10, 8))
        {
            using var game = TestGame.Start(
                level: 2, era: 3, save: save => save.LevelData.globalLevelIndex = run, remote: new() { ["level_end_hex_layer_diamond_reduced"] = $"{hasFewerDiamonds}" });
            var lanes = GameContent.Current.Balance.HexLanes[run % GameContent.Current.Balance.HexLanes.Count];
            int soft = lanes.FindIndex(static lane => lane is { IsGolden: false, Diamonds: 0 });
            for (int lane = 0; lane < lanes.Count; lane++)
            {
                var (nearCoins, nearDiamonds) = Break(game.Wall.Layers[3].Hexagons[lane]);
                var (farCoins, farDiamonds) = Break(game.Wall.Layers[^2].Hexagons[lane]);
                Assert.True(farCoins > 2 * nearCoins);
                Assert.Equal(lanes[lane].Diamonds, farDiamonds);
                Assert.Equal(hasFewerDiamonds ? 0 : farDiamonds, nearDiamonds);
                Assert.Equal((lanes[lane].Diamonds > 0 ? 1 : lanes[lane].Coins) / lanes[soft].Coins, farCoins / game.Wall.Layers[^2].Hexagons[soft].Value, tolerance: 0.01f);
            }

            (float Coins, float Diamonds) Break(Hexagon block)
            {
                var (coins, diamonds) = (game.PlayerData.money, game.PlayerData.Diamond);
                block.Hit(new HitInfo(1e9f, null));
                return (game.PlayerData.money - coins, game.PlayerData.Diamond - diamonds);
            }
        }
    }

    [Theory]
    [InlineData(0, -1.8f)]
    [InlineData(1, 1.6f)]
    [InlineData(2, 1.8f)]
    public void ACrowdThatMissesItsLaneSlidesIntoIt(int lane, float x)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(50);
        game.StartRun();
        foreach (var layer in game.Wall.Layers)
        {
            layer.Hexagons[lane].Hit(new HitInfo(1e9f, null));
        }

        int warriors = game.Crowd.Warriors.Count;
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition += new Vector3(x, 0, 0);
        game.WaitUntil(() => game.Player.WorldPosition.Z > game.Wall.Layers[8].WorldPosition.Z);
        Assert.Equal(warriors, game.Crowd.Warriors.Count);
        Assert.All(game.Wall.Layers[7].Hexagons, block => Assert.Equal(block == game.Wall.Layers[7].Hexagons[lane], block.IsAhead));
        Assert.All(game.Wall.Layers[^1].Hexagons, static block => Assert.True(block.IsAhead));
    }

    [Theory]
    [InlineData(0.7f, 1)]
    [InlineData(1.3f, 2)]
    [InlineData(-1.3f, 0)]
    [InlineData(3, 2)]
    public void ACrowdSteeredTowardsAnotherLaneAtTheFinishLineGetsThere(float steering, int lane)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        for (int i = 0; i < 10; i++)
        {
            game.Player.WorldPosition += new Vector3(steering / 10, 0, 0);
            game.Wait(Host.FixedSeconds);
        }

        game.Wait(1);
        Assert.Equal(game.Wall.Layers[0].Hexagons[lane].WorldPosition.X, game.Player.WorldPosition.X, 0.6f);
    }

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(2, 0, 30)]
    [InlineData(3, 0, 60)]
    public void TheSignOfALaneSaysHowFarTheCrowdWillGet(int era, int lane, int warriors)
    {
        using var game = TestGame.OnEmptyRoad(era: era, save: static save => save.LevelData.globalLevelIndex = 10);
        game.Crowd.IncreaseWarriorCount(warriors);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = game.Wall.Layers[0].Hexagons[lane].WorldPosition.X };
        game.Wait(0.5f);
        int forecast = game.Wall.Layers[0].Hexagons[lane].FindInTree<LaneSign>()!.Layers;
        game.WaitUntil(() => game.Player.IsKilled);
        Assert.InRange(forecast, 1, game.Wall.Layers.Count - 1);
        Assert.InRange(game.Wall.Layers.Count(layer => layer.Hexagons[lane].IsKilled), forecast, forecast + 1);
    }

    [Fact]
    public void TheSignOfALanePromisesMoreToACrowdThatShootsTwice()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(12);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 50);
        game.Wait(0.5f);
        var signs = game.Wall.Layers[0].Hexagons.ConvertAll(static block => block.FindInTree<LaneSign>()!);
        var before = signs.ConvertAll(static sign => sign.Coins);
        game.Crowd.SetShotCount(2);
        game.Wait(0.5f);
        Assert.All(signs.Zip(before), static pair => Assert.True(pair.First.Coins > 1.1f * pair.Second));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSignsOfTheLanesOnlyChangeWithTheCrowd(bool growsAtTheFinishLine)
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save => save.LevelData.globalLevelIndex = 10);
        if (growsAtTheFinishLine)
        {
            StatsCalculator.Instance.RegisterStatController(new FinishLineGear());
        }

        game.Crowd.IncreaseWarriorCount(12);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 50);
        game.Wait(0.5f);
        string[] promised = Read();
        while (game.Player.SectionType == SectionType.Shooter || game.Wall.Layers[0].Hexagons.TrueForAll(static block => block.BrokenShare == 0))
        {
            game.Wait(0.25f);
            Assert.Equal(promised, Read());
        }

        string[] Read() => [.. game.Wall.Layers[0].Hexagons.Select(static block => block.FindInTree<LaneSign>()!.FindInTree<Label>()!.Text)];
    }

    [Fact]
    public void TheSignOfALaneStandsOnItsFirstWholeBlock()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        foreach (var layer in game.Wall.Layers.Take(3))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.5f);
        Assert.Equal([0, 3, 0], game.Wall.Layers[0].Hexagons.Select((block, lane) =>
        {
            float z = block.FindInTree<LaneSign>()!.WorldPosition.Z;
            return game.Wall.Layers.Index().MinBy(layer => MathF.Abs(layer.Item.Hexagons[lane].WorldPosition.Z - z)).Index;
        }));
    }

    [Theory]
    [InlineData(4, 3, "2 to a new best")]
    [InlineData(4, 6, "New best! +2")]
    [InlineData(0, 6, "")]
    [InlineData(0, -2, "2 to the portal!")]
    public void TheNextGoalAtTheWallIsCountedDown(int highScore, int broken, string text)
    {
        using var game = TestGame.OnEmptyRoad(save: save => save.PlayerData.highScore = highScore);
        game.StartRun();
        game.Wait(0.1f);
        foreach (var layer in broken > 0 ? game.Wall.Layers.Take(broken) : game.Wall.Layers.SkipLast(-broken))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.1f);
        Assert.Equal(text, game.Find<WallGoalLabel>().Text);
    }

    [Theory]
    [InlineData(3, 0, "New best = its layers 36% weaker, richer road")]
    [InlineData(3, 4, "")]
    [InlineData(3000, 4, "Your coins come along to the next era")]
    public void TheFirstWallsTellWhatALaneDecides(float fireRate, int seen, string text)
    {
        using var game = TestGame.OnEmptyRoad();
        Preferences.Set("hints_record", seen);
        game.StartRun();
        game.Player.Upgrade(fireRate, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 30);
        game.Wait(0.5f);
        Assert.Equal("", game.Find<LaneHintLabel>().Text);
        game.WaitUntil(() => game.Wall.Layers[0].WorldPosition.Z - game.Player.WorldPosition.Z < 38);
        Assert.Equal(text, game.Find<LaneHintLabel>().Text);
    }

    [Fact]
    public void AFallenCrowdLearnsHowMuchOfTheNextLayerItBroke()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.PlayerData.highScore = 6);
        game.StartRun();
        foreach (var layer in game.Wall.Layers.Take(4))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        var next = game.Wall.Layers[4].Hexagons[1];
        next.Hit(new HitInfo(next.HexHealth * 0.7f, null));
        game.Player.Kill();
        game.Wait(0.1f);
        Assert.Equal("Layer 5: 70% broken", game.Find<WallGoalLabel>().Text);
    }

    [Fact]
    public void TheLastShotsOfAFallenCrowdStillEarnCoinsFromTheWall()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        game.Wall.Layers[0].Hexagons[0].Hit(new HitInfo(1e9f, null));
        game.Player.Kill();
        game.Wall.Layers[1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        Assert.InRange(game.Player.CoinsFromWall, 1, float.MaxValue);
        Assert.Equal(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin), game.Player.CoinsFromWall);
    }

    [Fact]
    public void ACrowdAtTheWallAllocatesNothing()
    {
        using var game = TestGame.OnEmptyRoad(era: 4);
        game.StartRun();
        foreach (var warrior in game.Crowd.Warriors)
        {
            warrior.WarriorShooterController.WeaponDefinition = null;
        }

        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        game.StopMoving();
        game.Wait(6);

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal((SectionType.LevelEndShooter, false), (game.Player.SectionType, game.Player.IsKilled));
    }

    [Fact]
    public void ALayerThatItsSignPromisedBreaksIfLittleWasMissing()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Player.Upgrade(5, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.Wait(0.3f);
        var lane = game.Wall.Layers.Select(static layer => layer.Hexagons[1]).ToList();
        int promised = lane[0].FindInTree<LaneSign>()!.Layers;
        lane.Take(promised - 1).ToList().ForEach(static block => block.Hit(new HitInfo(1e9f, null)));
        lane[promised - 1].Hit(new HitInfo(0.7f * lane[promised - 1].HexHealth, null));
        game.Crowd.KillAll(playFeedback: false);
        game.Player.Kill();
        Assert.Equal(promised, game.Wall.BrokenLayers);
    }

    private sealed class FinishLineGear : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Other;

        public override float GetStat(StatType statType) => statType switch
        {
            StatType.FinishLineWarriorUpgrade => 1,
            StatType.LevelEndCrowdDamageMultiplier => 0.15f,
            StatType.LevelEndCrowdFireRateMultiplier => 0.05f,
            StatType.LevelEndCrowdRangeMultiplier => 0.03f,
            _ => 0,
        };
    }
}
