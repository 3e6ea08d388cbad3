using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Levels;
using Game.Pets;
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
        var healths = game.Wall.Layers.Select(static layer => layer.Hexagons.Min(static block => block.HexHealth)).ToList();
        Assert.Equal(healths.Order().Distinct(), healths);

        var hexagon = game.Wall.Layers[0].Hexagons.MinBy(static block => block.HexHealth)!;
        hexagon.Hit(new HitInfo(healths[0] - 1, null));
        Assert.False(hexagon.IsKilled);
        hexagon.Hit(new HitInfo(0.1f, null));
        hexagon.Hit(new HitInfo(99, null), punchMultiplier: 3);
        Assert.Equal((true, hexagon.Prize.Coins), (hexagon.IsKilled, game.PlayerData.money));
    }

    [Theory]
    [InlineData(0.25f, 0.75f)]
    [InlineData(1.2f, 0.1f)] // a card, a pet and several pet builds can add up to this
    public void BonusesWeakenTheWallButNeverTearItDown(float weakening, float healthLeft)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var block = game.Wall.Layers[^1].Hexagons[1];
        float health = block.HexHealth;
        var bonus = StatModification.CreateStatModification(StatType.HexagonWeakeningPercentage, weakening);
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(0, RarityQuality.Mythic, bonus);
        Assert.Equal(healthLeft * health, block.HexHealth, 0.001f * health);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void TheWallRisesInSmallStepsThatShrinkAtItsEndAndItsPayNeverFalls(int timeline, int era)
    {
        using var game = TestGame.Start(timeline: timeline, era: era);
        foreach (var lane in Enumerable.Range(0, 3).Select(lane => game.Wall.Layers.Select(layer => layer.Hexagons.OrderBy(static block => block.InitialHealth).ElementAt(lane)).ToList()))
        {
            var steps = lane.Zip(lane.Skip(1), static (block, next) => next.InitialHealth / block.InitialHealth).ToList();
            Assert.All(steps, static step => Assert.InRange(step, 1.03f, 1.4f));
            Assert.True(steps[^1] < steps[0]);
            Assert.Equal(lane.Select(static block => block.Prize.Coins).Order(), lane.Select(static block => block.Prize.Coins));
        }
    }

    [Fact]
    public void AWallThatIsFarTooWeakSoonFalls()
    {
        using var game = BreakWeakWall();
        double start = Time.Real;
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEnd);
        Assert.InRange(Time.Real - start, 3, 18); // the player chooses a lane five times
        game.Wait(0.1f);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(60, false)]
    public void NobodyWaitsForTheLastWarriorWhoWalksOnToAPartThatHeCannotBreak(int recruits, bool isFast)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        game.Crowd.IncreaseWarriorCount(recruits);
        game.StartRun();
        game.Player.Upgrade(recruits, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.Wall.StageAhead!.Layers.ForEach(static layer => layer.Hexagons.ForEach(static block => block.Hit(HitInfo.Lethal(null))));
        var next = game.Wall.StageAhead.Next!;
        game.WaitUntil(() => next.Previous!.IsBroken);
        game.WaitUntil(() => next.Layers[0].WorldPosition.Z - game.Player.WorldPosition.Z < 12);
        Assert.Equal((isFast, isFast ? 0 : 1), (Time.Scale > 2, next.Signs[0].Alpha));
    }

    [Fact]
    public void TheUsualPaceReturnsWhenTheDebugConsoleEndsTheRunAtTheWall()
    {
        using var game = BreakWeakWall();
        game.WaitUntil(static () => Time.Scale > 1.5f);
        new LevelSimulationOptions().AutoCompleteLevel();
        game.Wait(0.1f);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData(1, 0.85f, true)]
    [InlineData(1, 0.7f, false)]
    [InlineData(2, 0.85f, false)]
    public void OnlyTheLastBlockGivesWayToWarriorsWhoRunIntoItNearlyBroken(int fromEnd, float brokenShare, bool givesWay)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var block = game.Wall.Layers[^fromEnd].Hexagons[1];
        block.Hit(new HitInfo(brokenShare * block.HexHealth, null));
        block.Hold();
        block.Hold();
        Assert.Equal(givesWay, block.IsKilled);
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
        Assert.Equal((int)(0.75f * block.Prize.Coins), game.PlayerData.money);
        Assert.Equal(game.PlayerData.money, CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        block.Hit(new HitInfo(1e9f, null)); // a skill that was already under way
        Assert.Equal(block.Prize.Coins, game.PlayerData.money);
    }

    [Fact]
    public void TheFirstHitsInALaneWithDiamondsBringOneAndTheRestFollows()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.StartRun();
        var block = game.Wall.Layers[0].Hexagons.First(static hexagon => hexagon.Prize.Diamonds > 0);
        float before = game.PlayerData.Diamond;
        block.Hit(new HitInfo(block.HexHealth * 0.1f, null));
        GameManager.Instance.EndGame(SectionType.LevelEndShooter, 0);
        Assert.Equal(before + 1, game.PlayerData.Diamond);
        block.Hit(new HitInfo(1e9f, null));
        Assert.Equal(before + block.Prize.Diamonds, game.PlayerData.Diamond);
    }

    [Fact]
    public void LayersThatARunBrokeOrFellAtAreWeakerForTheNextOneAndThoseBehindLessAndLess()
    {
        float[] left = [.. GetHealths(highScore: 4).Zip(GetHealths(highScore: 0), static (cracked, fresh) => cracked / fresh)];
        Assert.All(left.Take(5), static share => Assert.InRange(share, 0.1f, 0.6f));
        Assert.All(left.Skip(4).Zip(left.Skip(5)), static share => Assert.InRange(share.Second / share.First, 0.99f, 1.25f));
        Assert.All(left.Skip(left.Length / 2), static share => Assert.Equal(1, share));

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

    [Theory]
    [InlineData(0, true)]
    [InlineData(100, false)]
    public void AWallThatHeldACrowdWeakerThanTheBestIsWeakerForTheNextOne(int fireRate, bool isBattered)
    {
        using var game = TestGame.OnEmptyRoad(level: 2, era: 2, save: static save => save.PlayerData.ReachableLayers = 4);
        game.StartRun();
        game.Player.Upgrade(fireRate, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.WaitFor(State.LevelSuccess);
        Assert.Equal(isBattered ? 1 : 0, game.PlayerData.HeldRuns);
        float before = game.Wall.Layers[^1].Hexagons.Min(static hexagon => hexagon.HexHealth);
        var level = game.Level;
        LevelManager.Instance.LoadNextLevel();
        game.WaitUntil(() => game.Level != level && !LevelManager.Instance.IsLoading);
        Assert.Equal(isBattered, game.Wall.Layers[^1].Hexagons.Min(static hexagon => hexagon.HexHealth) < 0.8f * before);
    }

    [Fact]
    public void AWallIsNotWornDownByACrowdThatLeftTheWayToTheNextEraForCoins()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => (save.LevelData.globalLevelIndex, save.PlayerData.ReachableLayers) = (10, 34));
        game.Crowd.IncreaseWarriorCount(59);
        game.StartRun();
        game.Player.Upgrade(1000, UpgradeType.FireRate);
        game.BreakWall(static sign => -sign.Layers);
        game.WaitFor(State.LevelSuccess);
        Assert.Equal((true, 0), (game.Wall.Progress.HasForgoneEra, game.PlayerData.HeldRuns));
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
    public void TheWeakestLaneChangesItsPlaceInEachPartOfTheWallAndTheLanesChangeFromRunToRun()
    {
        var runs = Enumerable.Range(10, 8).Select(static run =>
        {
            using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.LevelData.globalLevelIndex = run);
            var weakest = game.Wall.Layers.Select(static layer => layer.Hexagons.Index().MinBy(static hexagon => hexagon.Item.HexHealth).Index).ToList();
            Assert.InRange(weakest.Zip(weakest.Skip(1)).Count(static pair => pair.First != pair.Second), 2, 5);
            return (Weakest: weakest[0], Lanes: string.Join(' ', game.Wall.Layers[^1].Hexagons.Select(static hexagon => hexagon.HexHealth)));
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
            var choices = GameplayRuntimeConfig.Instance.CurrentEra.LevelEndHexData.Lanes;
            var lanes = choices[run % choices.Count];
            var soft = lanes.First(static lane => lane is { IsGolden: false, Diamonds: 0 });
            foreach (var lane in lanes)
            {
                var (nearCoins, nearDiamonds) = Break(Find(layer: 3, lane));
                var (farCoins, farDiamonds) = Break(Find(game.Wall.Layers.Count - 2, lane));
                Assert.True(farCoins > 2 * nearCoins);
                Assert.Equal(lane.Diamonds, farDiamonds);
                Assert.Equal(hasFewerDiamonds ? 0 : farDiamonds, nearDiamonds);
                Assert.Equal(lane.Coins / soft.Coins, farCoins / Find(game.Wall.Layers.Count - 2, soft).Prize.Coins, tolerance: 0.01f);
            }

            Hexagon Find(int layer, WallLane lane) => game.Wall.Layers[layer].Hexagons.First(block => block.Prize.Lane.Health == lane.Health);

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

    /// <summary>The crowd is led the rest of the way, on which the finger's remaining way must not count twice. It may also go a little too far, and relaxes in the end.</summary>
    [Theory]
    [InlineData(0, 0.7f, 1)]
    [InlineData(0, 1.3f, 2)]
    [InlineData(0, -1.3f, 0)]
    [InlineData(0, 3, 2)]
    [InlineData(3.4f, -1.3f, 1)]
    [InlineData(3.4f, -3.4f, 1)]
    [InlineData(3.4f, -4.6f, 1)]
    [InlineData(-3.4f, 4.6f, 1)]
    [InlineData(3.4f, -6.8f, 0)]
    [InlineData(1.8f, -2.9f, 1)]
    public void ACrowdSteeredTowardsAnotherLaneAtTheFinishLineGetsThere(float from, float steering, int lane)
    {
        const int Steps = 20;
        const float Relaxed = 0.1f;
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition += new Vector3(from, 0, 0);
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        for (int i = 0; i < Steps; i++)
        {
            game.Player.WorldPosition += new Vector3(steering / Steps, 0, 0);
            game.Wait(Host.FixedSeconds);
        }

        game.Player.WorldPosition -= new Vector3(MathF.CopySign(Relaxed, steering), 0, 0);
        game.Wait(1);
        Assert.Equal(game.Wall.Layers[0].Hexagons[lane].WorldPosition.X, game.Player.WorldPosition.X, 0.6f);
    }

    /// <summary>100 canvas units of a swipe are 1.5 m. What the player has asked for counts as soon as the way is free, however long that takes.</summary>
    [Theory]
    [InlineData(230, 1)]
    [InlineData(460, 2)]
    [InlineData(40, 0)]
    public void ACrowdKeepsTheLaneThatItHasEnteredUntilThePartGivesWay(float swipe, int lane)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        var stage = game.Wall.StageAhead!;
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition += new Vector3(stage.Layers[0].Hexagons[0].WorldPosition.X, 0, 0);
        foreach (var layer in stage.Layers.SkipLast(1))
        {
            layer.Hexagons[0].Hit(HitInfo.Lethal(null));
            layer.Hexagons[1].Hit(HitInfo.Lethal(null)); // as stray shots do
        }

        game.WaitUntil(() => game.Player.WorldPosition.Z > stage.Layers[^5].WorldPosition.Z);
        game.StopMoving();
        game.Host.Press(new Vector2(540, 700));
        game.Wait(0.1f);
        game.Host.Move(new Vector2(540 + swipe, 700));
        game.Wait(4);
        Assert.Equal(stage.Layers[0].Hexagons[0].WorldPosition.X, game.Player.WorldPosition.X, 0.6f);
        stage.Layers[^1].Hexagons[0].Hit(HitInfo.Lethal(null));
        game.Wait(1.2f);
        Assert.Equal(stage.Layers[0].Hexagons[lane].WorldPosition.X, game.Player.WorldPosition.X, 0.6f);
        Assert.False(game.Player.IsKilled);
    }

    [Fact]
    public void TheLastShotsOfAFallenCrowdStillEarnCoinsFromTheWall()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        game.Wall.Layers[0].Hexagons[0].Hit(new HitInfo(1e9f, null));
        game.Player.Kill();
        game.Wall.Layers[1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        Assert.InRange(game.Player.Statistics.CoinsFromWall, 1, float.MaxValue);
        Assert.Equal(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin), game.Player.Statistics.CoinsFromWall);
    }

    [Fact]
    public void TheLastRowsOfACrowdMustBreakWhatItsFrontFellAt()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.Crowd.IncreaseWarriorCount(59);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Wait(0.5f);
        var part = game.Wall.StageAhead!;
        part.Layers.SkipLast(1).SelectMany(static layer => layer.Hexagons).ToList().ForEach(static block => block.Hit(HitInfo.Lethal(null)));
        game.Crowd.Warriors.SkipLast(4).ToList().ForEach(static warrior => warrior.Die(HitInfo.Lethal(null), playFeedback: false));
        game.WaitUntil(() => game.Player.IsKilled || part.IsBroken);
        Assert.False(part.IsBroken);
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

    private static TestGame BreakWeakWall()
    {
        var game = TestGame.OnEmptyRoad(era: 5, save: static save => save.PlayerData.highScore = 20);
        game.Crowd.IncreaseWarriorCount(40);
        game.StartRun();
        game.Player.Upgrade(3e6f, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Wall.Layers[0].IsAnyHexagonsKilled);
        return game;
    }
}
